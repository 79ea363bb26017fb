import { fireEvent, render, screen } from '@testing-library/react-native';
import { isStrayTap } from '@/platform/controls/strayTaps';
import ActionButton from './ActionButton';

test('a tap calls onPress unless the button is disabled', () => {
  const onPress = jest.fn();
  const label = 'Save';
  const { rerender } = render(<ActionButton onPress={onPress}>{label}</ActionButton>);
  fireEvent.press(screen.getByRole('button', { name: label }));
  rerender(
    <ActionButton onPress={onPress} disabled>
      {label}
    </ActionButton>,
  );
  fireEvent.press(screen.getByRole('button', { name: label, disabled: true }));
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('a quick second tap presses the same button again, but not a new button in the same place', () => {
  const tapAt = (at: number) => isStrayTap({ at, x: 195, y: 806 });
  const button = (text: string) => <ActionButton onPress={() => {}}>{text}</ActionButton>;
  const { rerender } = render(button('Next'));
  tapAt(1000);
  rerender(button('Next'));
  expect(tapAt(1200)).toBe(false);
  rerender(button('Finish'));
  expect(tapAt(1400)).toBe(true);
});
