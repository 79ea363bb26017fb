import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { createAppStore } from '@/app/createAppStore';
import { markDayAsSelected } from '@/calendar/days';
import { VisibilityContext } from '@/common/screens/VisibilityContext';
import { APP_INTO_FOREGROUND, AppEventBus } from '@/core/events/AppEventBus';
import { getToday, MILLIS_IN_DAY } from '@/core/time/time';
import { useNewDay } from './useNewDay';

const DAY = Date.UTC(2026, 4, 2);

beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 4, 2, 23, 59) }));
afterEach(() => jest.useRealTimers());

const passMidnight = () => jest.advanceTimersByTime(61_000);

/** Phones stop the timers of an app in the background. */
const returnInTheMorning = () => {
  jest.setSystemTime(new Date(2026, 4, 3, 8));
  AppEventBus.emit(APP_INTO_FOREGROUND);
};

const returnBeforeMidnight = () => {
  jest.setSystemTime(new Date(2026, 4, 2, 23, 59, 50));
  AppEventBus.emit(APP_INTO_FOREGROUND);
  jest.advanceTimersByTime(11_000);
};

const readOnAndReturn = () => {
  passMidnight();
  returnInTheMorning();
};

test.each([
  ['behind another tab moves to the new day', false, DAY, passMidnight, DAY + MILLIS_IN_DAY],
  [
    'in an app reopened just before midnight moves to the new day',
    false,
    DAY,
    returnBeforeMidnight,
    DAY + MILLIS_IN_DAY,
  ],
  ['that the player is reading stays on its day', true, DAY, passMidnight, DAY],
  ['that was left open overnight moves to the new day', true, DAY, returnInTheMorning, DAY + MILLIS_IN_DAY],
  ['that was read at midnight moves on in the morning', true, DAY, readOnAndReturn, DAY + MILLIS_IN_DAY],
  ['that shows another day stays on it', false, DAY - MILLIS_IN_DAY, returnInTheMorning, DAY - MILLIS_IN_DAY],
])('after midnight, a calendar %s', (_case, isVisible, selected, endDay, shown) => {
  const store = createAppStore();
  store.dispatch(markDayAsSelected(selected));
  renderHook(useNewDay, {
    wrapper: ({ children }: { children: ReactNode }) => (
      <Provider store={store}>
        <VisibilityContext value={isVisible}>{children}</VisibilityContext>
      </Provider>
    ),
  });
  act(endDay);
  expect(getToday()).toBe(DAY + MILLIS_IN_DAY);
  expect(store.getState().calendar.selectedDayKey).toBe(shown);
});
