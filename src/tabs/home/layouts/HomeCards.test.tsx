import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { createAppStore } from '@/app/createAppStore';
import { HomeCards } from './HomeCards';

let weeks = -1;

const Weeks = () => <Text>{Array.from(new Array(weeks), (_, week) => week + 1).join()}</Text>;

test('a card that cannot be drawn fails alone, and can be tried again', () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  render(
    <Provider store={createAppStore()}>
      <HomeCards name="home">
        <Weeks />
        <Text>News</Text>
      </HomeCards>
    </Provider>,
  );
  screen.getByText('News');
  weeks = 3;
  fireEvent.press(screen.getByText('Try again'));
  screen.getByText('1,2,3');
});
