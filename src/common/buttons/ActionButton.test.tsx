import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import type { ReactTestRendererJSON } from 'react-test-renderer';
import { HalvornButton, OutlineButton, scaleModerate } from 'ui-components';
import { isStrayTap } from '@/platform/controls/strayTaps';
import ActionButton from './ActionButton';

const onlyChild = ({ children }: ReactTestRendererJSON) => {
  const [child] = children ?? [];
  if (!child || typeof child === 'string') throw new Error('An element was expected.');
  return child;
};

/** The style of the touchable, of the box in it and of the label in that. */
const drawn = (button: ReactElement) => {
  const touchable = render(button).toJSON();
  if (!touchable || Array.isArray(touchable)) throw new Error('One touchable was expected.');
  const box = onlyChild(touchable);
  const [touch, fill, label] = [touchable, box, onlyChild(box)].map((part) =>
    StyleSheet.flatten(part.props.style),
  );
  return { touch, box: fill, label };
};

const GREY = '#666666';
const ORANGE = '#ff5500';
const PINK = '#E31C79';
const WHITE = '#ffffff';
const BLACK = '#101010';

test.each([
  ['a kind wins over a look', <ActionButton key="" primary borderButton />, ORANGE, BLACK],
  ['a disabled primary button', <ActionButton key="" primary disabled />, GREY, BLACK],
  ['a disabled link', <ActionButton key="" textOnlyButton disabled />, GREY, ORANGE],
  ['a pink button with white text', <ActionButton key="" pinkButton whiteTextOnlyButton />, PINK, WHITE],
  ['the same disabled', <ActionButton key="" pinkButton whiteTextOnlyButton disabled />, GREY, WHITE],
  ['a status', <ActionButton key="" statusButton disabled />, WHITE, BLACK],
  ['a bare button', <ActionButton key="" noFlex />, undefined, BLACK],
  ['a disabled outline', <OutlineButton key="" disabled />, 'transparent', GREY],
])('fill and label of %s', (_name, button, fill, color) => {
  const { box, label } = drawn(button);
  expect([box.backgroundColor, label.color]).toEqual([fill, color]);
});

test('only the border look frames the touchable, also when the button must not grow', () => {
  expect(drawn(<ActionButton borderButton noFlex />).touch).toMatchObject({
    borderWidth: 0.85,
    borderRadius: 100,
  });
  expect(drawn(<ActionButton primary borderButton noFlex />).touch).not.toHaveProperty('borderWidth');
});

test("the kit's buttons are higher than the app's and may have an orange frame", () => {
  expect(drawn(<ActionButton secondary />).box).toMatchObject({
    height: scaleModerate(39),
    borderColor: WHITE,
  });
  expect(drawn(<HalvornButton secondary orangeOutline />).box).toMatchObject({
    height: scaleModerate(44),
    borderColor: ORANGE,
  });
});

test('a press reaches the caller unless the button is disabled', () => {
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

test('a double tap passes one step, though the next one has its button at the same place', () => {
  const tapAt = (at: number) => isStrayTap({ at, x: 195, y: 806 });
  const button = (text: string) => <ActionButton onPress={() => {}}>{text}</ActionButton>;
  const { rerender } = render(button('Next'));
  tapAt(1000);
  rerender(button('Next'));
  expect(tapAt(1200)).toBe(false);
  rerender(button('Finish'));
  expect(tapAt(1400)).toBe(true);
});
