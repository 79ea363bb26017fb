import { useEffect, useEffectEvent, useRef } from 'react';
import Analytics from '@/core/analytics/Analytics';
import { events } from '@/core/analytics/events';
import { screens } from '@/core/analytics/screens';
import { useAppSelector } from '@/core/store/hooks';
import { selectUnseenCount } from './appNotificationsSlice';

/**
 * Reports each new notification to analytics, whatever screen is shown. The first list counts as one if it holds an
 * unseen notification. The demo shows none.
 */
export const useTrackNewNotifications = () => {
  const newest = useAppSelector(({ appNotifications, userData }) =>
    userData.isDemo ? undefined : appNotifications.notifications[0]?.notificationToken,
  );
  const hasUnseen = useAppSelector((state) => selectUnseenCount(state) > 0);
  const known = useRef<string>(undefined);

  const trackNewest = useEffectEvent((token: string | undefined) => {
    const isFirstList = known.current === undefined;
    const isNewer = token !== undefined && token !== known.current;
    if (isNewer && (hasUnseen || !isFirstList)) {
      Analytics.trackEvent(screens.AppNotificationsScreen, events.notificationReceived);
    }
    known.current = token;
  });
  useEffect(() => trackNewest(newest), [newest]);
};
