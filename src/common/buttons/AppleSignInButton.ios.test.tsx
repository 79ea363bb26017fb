import { fireEvent, render, screen } from '@testing-library/react-native';
import AppleSignInButton from './AppleSignInButton';

test('shows the button on an iPhone', () => {
  const onPress = jest.fn();
  render(<AppleSignInButton onPress={onPress} />);
  fireEvent.press(screen.getByRole('button', { name: 'CONTINUE WITH APPLE' }));
  expect(onPress).toHaveBeenCalledTimes(1);
});
