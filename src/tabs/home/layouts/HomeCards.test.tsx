import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { createAppStore } from '@/app/createAppStore';
import { HomeCards } from './HomeCards';

let isBroken = true;

const Weeks = () => {
  if (isBroken) throw new Error('This card cannot be drawn');
  return <Text>Week 1</Text>;
};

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
  isBroken = false;
  fireEvent.press(screen.getByText('Try again'));
  screen.getByText('Week 1');
});
