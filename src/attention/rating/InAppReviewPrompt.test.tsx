import '@/app/restOfApp';
import { act, render } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { createAppStore } from '@/app/createAppStore';
import { APP_INTO_BACKGROUND, AppEventBus } from '@/core/events/AppEventBus';
import { MILLIS_IN_MINUTE } from '@/core/time/time';
import { InAppReviewPrompt } from './InAppReviewPrompt';
import { getTimeInApp } from './timeInApp';

test('glances away from the app count no time twice', async () => {
  jest.useFakeTimers();
  render(
    <Provider store={createAppStore()}>
      <InAppReviewPrompt />
    </Provider>,
  );
  for (let glance = 0; glance < 4; glance += 1) {
    await act(() => jest.advanceTimersByTimeAsync(5 * MILLIS_IN_MINUTE));
    await act(async () => AppEventBus.emit(APP_INTO_BACKGROUND));
  }
  expect(await getTimeInApp()).toBe(20 * MILLIS_IN_MINUTE);
  jest.useRealTimers();
});
