import { act, renderHook } from '@testing-library/react-native';
import type { LayoutChangeEvent, ScrollView } from 'react-native';
import { AppEventBus, RESET_CALENDAR_SELECT_SESSION } from '@/core/events/AppEventBus';
import { useScrollToSession } from './useScrollToSession';

test('the list scrolls to a selected session once, and again when the user selects it again', () => {
  const scrollTo = jest.fn();
  const { result, rerender } = renderHook(useScrollToSession, { initialProps: 1 });
  result.current.list.current = { scrollTo } as unknown as ScrollView;
  const layOut = (sessionId: number, y: number) =>
    result.current.layoutHandlerOf(sessionId)({ nativeEvent: { layout: { y } } } as LayoutChangeEvent);
  const offsets = () => scrollTo.mock.calls.map(([{ y }]) => y);

  layOut(1, 100);
  layOut(2, 900);
  layOut(1, 120);
  expect(offsets()).toEqual([100]);
  act(() => AppEventBus.emit(RESET_CALENDAR_SELECT_SESSION));
  rerender(2);
  expect(offsets().at(-1)).toBe(900);
  act(() => AppEventBus.emit(RESET_CALENDAR_SELECT_SESSION));
  expect(offsets()).toEqual([100, 120, 900, 900]);
});
