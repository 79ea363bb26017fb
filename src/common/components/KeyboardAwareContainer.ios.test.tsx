import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { DeviceEventEmitter, ScrollView, Text } from 'react-native';
import KeyboardAwareContainer from './KeyboardAwareContainer';

const VIEW = 600;
const CONTENT = 900;
const KEYBOARD = 300;

const keyboard = (name: 'keyboardDidShow' | 'keyboardDidHide') =>
  act(() => DeviceEventEmitter.emit(name, { endCoordinates: { height: KEYBOARD, screenY: 844 - KEYBOARD } }));

test.each([
  ['stays within the content', 200, false, undefined],
  ['comes back to its end', 500, false, CONTENT - VIEW],
  ['is left to the finger that drags it', 500, true, undefined],
])('a form whose keyboard closes %s', (_what, offset, isDragged, movedTo) => {
  render(
    <KeyboardAwareContainer scrollEnabled>
      <Text>Name</Text>
    </KeyboardAwareContainer>,
  );
  const view = screen.UNSAFE_getByType(ScrollView);
  const scrollTo = jest.spyOn(view.instance, 'scrollTo').mockClear();
  const resize = (height: number) => fireEvent(view, 'contentSizeChange', 390, height);
  fireEvent(view, 'layout', { nativeEvent: { layout: { width: 390, height: VIEW } } });
  resize(CONTENT);
  keyboard('keyboardDidShow');
  resize(CONTENT + KEYBOARD);
  if (isDragged) fireEvent(view, 'scrollBeginDrag');
  fireEvent.scroll(view, { nativeEvent: { contentOffset: { x: 0, y: offset } } });
  keyboard('keyboardDidHide');
  resize(CONTENT);
  expect(scrollTo.mock.calls).toEqual(movedTo === undefined ? [] : [[{ y: movedTo }]]);
});
