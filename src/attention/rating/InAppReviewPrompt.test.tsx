import '@/app/restOfApp';
import { act, render } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { createAppStore } from '@/app/createAppStore';
import { APP_INTO_BACKGROUND, AppEventBus, TOAST } from '@/core/events/AppEventBus';
import { setUserKiosk } from '@/core/kiosk';
import { MILLIS_IN_MINUTE } from '@/core/time/time';
import { SET_USER_DATA } from '@/core/user/userDataSlice';
import { InAppReviewPrompt } from './InAppReviewPrompt';
import { getTimeInApp, storeTimeInApp } from './timeInApp';

jest.mock('expo-store-review', () => ({ storeUrl: () => 'https://store.example/app' }));

test('counts no time twice when the user opens the control centre for a moment', async () => {
  jest.useFakeTimers();
  render(
    <Provider store={createAppStore()}>
      <InAppReviewPrompt />
    </Provider>,
  );
  for (let visit = 0; visit < 4; visit += 1) {
    await act(() => jest.advanceTimersByTimeAsync(5 * MILLIS_IN_MINUTE));
    await act(async () => AppEventBus.emit(APP_INTO_BACKGROUND));
  }
  expect(await getTimeInApp()).toBe(20 * MILLIS_IN_MINUTE);
  jest.useRealTimers();
});

test.each([
  [true, false, ['rating']],
  [false, false, ['storeRatingDialog']],
  [true, true, []],
  [false, true, []],
])(
  'after the server has answered (rating wanted: %s, phone in a shop: %s), the app shows %j',
  async (userReviewEnable, isKiosk, kinds) => {
    const toasts = jest.fn();
    const listener = AppEventBus.listen(TOAST, toasts);
    setUserKiosk(isKiosk);
    const store = createAppStore();
    await storeTimeInApp(120 * MILLIS_IN_MINUTE);
    render(
      <Provider store={store}>
        <InAppReviewPrompt />
      </Provider>,
    );
    await act(async () => {});
    expect(store.getState().attention.queue).toEqual([]);
    await act(async () => store.dispatch(SET_USER_DATA({ userReviewEnable })));
    expect(store.getState().attention.queue).toEqual(kinds.map((kind) => ({ kind })));
    expect(toasts).not.toHaveBeenCalled();
    setUserKiosk(false);
    AppEventBus.removeListener(TOAST, listener);
  },
);
