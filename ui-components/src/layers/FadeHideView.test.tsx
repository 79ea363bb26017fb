import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { FadeHideView } from './FadeHideView';

const view = (isVisible: boolean) => (
  <FadeHideView isVisible={isVisible}>
    <Text>Again</Text>
  </FadeHideView>
);
const isShown = () => screen.queryByText('Again') !== null;
const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));

test('content that is hidden fades out, or disappears at once if it was still fading in', () => {
  jest.useFakeTimers();
  render(view(true));
  wait(400);
  const content = screen.getByText('Again');
  screen.rerender(view(false));
  wait(150);
  expect(screen.getByText('Again') === content).toBe(true);
  wait(250);
  expect(isShown()).toBe(false);
  screen.rerender(view(true));
  wait(150);
  screen.rerender(view(false));
  expect(isShown()).toBe(false);
  jest.useRealTimers();
});
