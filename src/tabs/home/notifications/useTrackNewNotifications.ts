import { useEffect, useEffectEvent, useRef } from 'react';
import Analytics from '@/core/analytics/Analytics';
import { events } from '@/core/analytics/events';
import { screens } from '@/core/analytics/screens';
import { useAppSelector } from '@/core/store/hooks';
import { selectUnseenCount } from './appNotificationsSlice';

/**
 * Reports each new notification to analytics, whatever screen is shown. The first list that is loaded counts
 * as one new notification if any of it is unseen. The demo has no notifications.
 */
export const useTrackNewNotifications = () => {
  const newest = useAppSelector(({ appNotifications, userData }) =>
    userData.isDemo ? undefined : appNotifications.notifications[0]?.notificationToken,
  );
  const hasUnseen = useAppSelector((state) => selectUnseenCount(state) > 0);
  const lastToken = useRef<string>(undefined);

  const trackNewest = useEffectEvent((token: string | undefined) => {
    const isFirstList = lastToken.current === undefined;
    const isNewer = token !== undefined && token !== lastToken.current;
    if (isNewer && (hasUnseen || !isFirstList)) {
      Analytics.trackEvent(screens.AppNotificationsScreen, events.notificationReceived);
    }
    lastToken.current = token;
  });
  useEffect(() => trackNewest(newest), [newest]);
};
