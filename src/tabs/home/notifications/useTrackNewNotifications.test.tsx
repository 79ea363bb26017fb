import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { createAppStore } from '@/app/createAppStore';
import { reportedEvents } from '@/platform/memory/analyticsClient';
import type { AppNotification } from './AppNotification';
import { APP_NOTIFICATION_RECEIVED, APP_NOTIFICATIONS_RECEIVED } from './appNotificationsSlice';
import { useTrackNewNotifications } from './useTrackNewNotifications';

const notification = (notificationToken: string, hasBeenSeen: boolean): AppNotification => ({
  notificationToken,
  hasBeenSeen,
  hasBeenClicked: false,
});

it('reports each new notification once, and nothing for a list without new ones', () => {
  const store = createAppStore();
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  renderHook(useTrackNewNotifications, { wrapper });
  const receive = (action: Parameters<typeof store.dispatch>[0]) => {
    reportedEvents.length = 0;
    act(() => void store.dispatch(action));
    return reportedEvents.length;
  };
  const old = notification('old', true);
  expect(receive(APP_NOTIFICATIONS_RECEIVED([old]))).toBe(0);
  expect(receive(APP_NOTIFICATION_RECEIVED(notification('pushed', false)))).toBe(1);
  expect(receive(APP_NOTIFICATIONS_RECEIVED([notification('pushed', false), old]))).toBe(0);
  expect(receive(APP_NOTIFICATION_RECEIVED(notification('opened', true)))).toBe(1);
});
