import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { AbsoluteModal } from './AbsoluteModal';

jest.useFakeTimers();

test('the second tap of a double tap does not close what the first one opened', () => {
  const close = jest.fn();
  render(
    <AbsoluteModal dismissPress={close}>
      <Text>Lions</Text>
    </AbsoluteModal>,
  );
  const ground = screen.getByTestId('layerGround');
  fireEvent.press(ground);
  expect(close).not.toHaveBeenCalled();

  jest.advanceTimersByTime(400);
  fireEvent.press(ground);
  expect(close).toHaveBeenCalledTimes(1);
});
