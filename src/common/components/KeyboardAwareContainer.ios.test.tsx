import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { DeviceEventEmitter, ScrollView, Text } from 'react-native';
import KeyboardAwareContainer from './KeyboardAwareContainer';

const VIEW_HEIGHT = 600;
const CONTENT_HEIGHT = 900;
const KEYBOARD_HEIGHT = 300;

const keyboard = (name: 'keyboardDidShow' | 'keyboardDidHide') =>
  act(() =>
    DeviceEventEmitter.emit(name, {
      endCoordinates: { height: KEYBOARD_HEIGHT, screenY: 844 - KEYBOARD_HEIGHT },
    }),
  );

test.each([
  ['that is not scrolled beyond its end stays where it is', 200, false, undefined],
  ['that is scrolled beyond its end scrolls back to it', 500, false, CONTENT_HEIGHT - VIEW_HEIGHT],
  ['that the user is dragging stays where it is', 500, true, undefined],
])('when the keyboard closes, a form %s', (_case, offset, isDragged, movedTo) => {
  render(
    <KeyboardAwareContainer scrollEnabled>
      <Text>Name</Text>
    </KeyboardAwareContainer>,
  );
  const view = screen.UNSAFE_getByType(ScrollView);
  const scrollTo = jest.spyOn(view.instance, 'scrollTo').mockClear();
  const resize = (height: number) => fireEvent(view, 'contentSizeChange', 390, height);
  fireEvent(view, 'layout', { nativeEvent: { layout: { width: 390, height: VIEW_HEIGHT } } });
  resize(CONTENT_HEIGHT);
  keyboard('keyboardDidShow');
  resize(CONTENT_HEIGHT + KEYBOARD_HEIGHT);
  if (isDragged) fireEvent(view, 'scrollBeginDrag');
  fireEvent.scroll(view, { nativeEvent: { contentOffset: { x: 0, y: offset } } });
  keyboard('keyboardDidHide');
  resize(CONTENT_HEIGHT);
  expect(scrollTo.mock.calls).toEqual(movedTo === undefined ? [] : [[{ y: movedTo }]]);
});
