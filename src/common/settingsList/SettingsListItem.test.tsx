import { fireEvent, render, screen } from '@testing-library/react-native';
import SettingsListItem from './SettingsListItem';

const everyText = {
  heading: 'Store',
  text: 'Version',
  additionalText: 'Caption',
  subText: 'Beside',
  settingText: 'Setting',
  buttonText: 'Button',
};
const shownTexts = () => screen.getAllByText(/./).map(({ props }) => props.children);

test.each([
  ['link', { linkButtonName: 'Open', statusButtonName: 'Paired' }, ['Store', 'Open', 'Caption']],
  ['status', { statusButtonName: 'Paired' }, ['Store', 'Paired']],
  ['caption', {}, ['Store', 'Version', 'Caption']],
  ['text next to the text', { additionalText: '' }, ['Store', 'Version', 'Beside']],
  ['setting', { additionalText: '', subText: '' }, ['Store', 'Setting']],
  ['button', { additionalText: '', subText: '', settingText: '' }, ['Store', 'Button']],
  ['value', { additionalText: '', subText: '', settingText: '', buttonText: '' }, ['Store', 'Version']],
])('a row uses the first layout for which it has a text: %s', (_name, texts, expected) => {
  render(<SettingsListItem {...everyText} {...texts} />);
  expect(shownTexts()).toEqual(expected);
});

test('a row can be tapped unless it only shows texts', () => {
  const onPress = jest.fn();
  const { rerender } = render(
    <SettingsListItem text="1.2.3" onPress={onPress} accessibilityLabel="version" />,
  );
  fireEvent.press(screen.getByRole('button', { name: 'version' }));
  rerender(<SettingsListItem text="1.2.3" onPress={onPress} textOnly />);
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(screen.queryByRole('button')).toBeNull();
});
