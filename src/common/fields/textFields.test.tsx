import { fireEvent, screen } from '@testing-library/react-native';
import { showField } from '@/common/forms/testing/showField';
import { required } from '@/common/forms/validators';
import BoxInputField from './BoxInputField';
import LabelledInputField from './LabelledInputField';

const shownText = () => screen.getByTestId('text').props.value;

test('the unit is shown after the value except during editing, and is never part of the text', () => {
  const value = showField((field) => <BoxInputField {...field} append="kg" boxInputTestID="text" />, {
    initial: 72,
  });
  expect(shownText()).toBe('72');
  screen.getByText('kg');
  fireEvent(screen.getByTestId('text'), 'focus');
  expect(shownText()).toBe('72');
  expect(screen.queryByText('kg')).toBeNull();
  expect(value()).toBe(72);

  fireEvent.changeText(screen.getByTestId('text'), '75');
  fireEvent(screen.getByTestId('text'), 'blur');
  screen.getByText('kg');
  expect(value()).toBe('75');
});

test('typing replaces a number but adds to a text', () => {
  const isReplaced = (inputMode: 'numeric' | 'text') => {
    showField((field) => <LabelledInputField {...field} inputMode={inputMode} testID="text" />, {
      initial: '0',
    });
    return screen.getByTestId('text').props.selectTextOnFocus;
  };
  expect([isReplaced('numeric'), isReplaced('text')]).toEqual([true, false]);
});

test('a password field shows the eye icon once something is typed, and never a tick', () => {
  showField((field) => <BoxInputField {...field} secureTextEntry showCheck boxInputTestID="text" />);
  expect(screen.queryByTestId('eye', { includeHiddenElements: true })).toBeNull();
  fireEvent.changeText(screen.getByTestId('text'), 'secret');
  expect(screen.queryByTestId('tickWhite', { includeHiddenElements: true })).toBeNull();
  expect(screen.getByTestId('text').props.secureTextEntry).toBe(true);

  fireEvent.press(screen.getByRole('button'));
  expect(screen.getByTestId('text').props.secureTextEntry).toBe(false);
});

test('the label appears together with a value, and an error replaces it', () => {
  showField(
    (field) => (
      <LabelledInputField
        {...field}
        testID="text"
        label="Team name"
        labelRenderWhenValid
        labelAsRequiredError
      />
    ),
    { validate: [required, (value) => (value === 'x' ? 'Too short' : undefined)] },
  );
  expect(screen.queryByText(/team name/i)).toBeNull();
  fireEvent.changeText(screen.getByTestId('text'), 'x');
  fireEvent(screen.getByTestId('text'), 'blur');
  expect(screen.getByText('TOO SHORT')).toBeTruthy();
  fireEvent.changeText(screen.getByTestId('text'), '');
  expect(screen.getByText('TEAM NAME')).toBeTruthy();
  fireEvent.changeText(screen.getByTestId('text'), 'Rovers');
  expect(screen.getByText('Team name')).toBeTruthy();
});
