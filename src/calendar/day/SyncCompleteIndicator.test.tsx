import { act, render } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { createAppStore } from '@/app/createAppStore';
import { VisibilityContext } from '@/common/screens/VisibilityContext';
import { msToPodTime } from '@/platform/pod/podTime';
import { SYNC_SESSION_COMPLETE, SYNC_START } from '@/pod/podActions';
import type { PodSnapshot } from '@/pod/RecordedSession';
import { SyncCompleteIndicator } from './SyncCompleteIndicator';

test('the tick of a finished sync waits until the day is on screen', () => {
  jest.useFakeTimers();
  const store = createAppStore();
  const snapshot: PodSnapshot = {
    sessionNumber: 1,
    estimatedNumMessages: 1,
    startTime: msToPodTime(new Date(2026, 4, 2, 12).valueOf()),
  };
  store.dispatch(SYNC_START([snapshot]));
  store.dispatch(SYNC_SESSION_COMPLETE({ snapshot, sessionId: 7 }));
  const day = Date.UTC(2026, 4, 2);
  const isAnimationComplete = () => store.getState().calendar.sessionDays[day]?.isAnimationComplete;
  const cell = (isVisible: boolean) => (
    <Provider store={store}>
      <VisibilityContext value={isVisible}>
        <SyncCompleteIndicator dayTimestamp={day}>
          <Text>02</Text>
        </SyncCompleteIndicator>
      </VisibilityContext>
    </Provider>
  );

  const { rerender } = render(cell(false));
  act(() => jest.advanceTimersByTime(10_000));
  expect(isAnimationComplete()).toBe(false);
  rerender(cell(true));
  act(() => jest.advanceTimersByTime(10_000));
  expect(isAnimationComplete()).toBe(true);
  jest.useRealTimers();
});
