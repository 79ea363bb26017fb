import { render } from '@testing-library/react-native';
import { useLayoutEffect } from 'react';
import { DeviceEventEmitter, Text } from 'react-native';
import { isStrayTap } from '@/platform/controls/strayTaps';
import { AbsoluteModal } from './AbsoluteModal';

const PressBackAtOnce = () => {
  useLayoutEffect(() => {
    DeviceEventEmitter.emit('hardwareBackPress');
  }, []);
  return null;
};

test('the second tap of a double tap does not close the box that the first tap opened', () => {
  const tapAt = (at: number) => isStrayTap({ at, x: 20, y: 100 });
  expect(tapAt(1000)).toBe(false);
  render(
    <AbsoluteModal dismissPress={() => {}}>
      <Text>Lions</Text>
    </AbsoluteModal>,
  );
  expect(tapAt(1300)).toBe(true);
});

test('once a box has closed, the back button no longer calls its dismissPress', () => {
  const dismiss = jest.fn();
  const { rerender } = render(<AbsoluteModal dismissPress={dismiss}>{null}</AbsoluteModal>);
  rerender(<PressBackAtOnce />);
  expect(dismiss).not.toHaveBeenCalled();
});
