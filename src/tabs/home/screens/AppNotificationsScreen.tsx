import { useEffect, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import { ensureOnline } from '@/common/alerts/ensureOnline';
import ActionButton from '@/common/buttons/ActionButton';
import { EmptyText } from '@/common/loading/EmptyText';
import { Loaded } from '@/common/loading/Loaded';
import { useLoad } from '@/common/loading/useLoad';
import { renderPageScroll } from '@/common/screens/PageScroll';
import { TitledScreen } from '@/common/screens/TitledScreen';
import appColors from '@/common/styles/appColors';
import { useOnMount } from '@/common/useOnMount';
import Analytics from '@/core/analytics/Analytics';
import { events } from '@/core/analytics/events';
import { screens } from '@/core/analytics/screens';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import type { AppNotification } from '@/tabs/home/notifications/AppNotification';
import { AppNotificationRow } from '@/tabs/home/notifications/AppNotificationRow';
import {
  getUserMoreNotifications,
  getUserNotifications,
  PAGE_SIZE,
  setNotificationsSeen,
} from '@/tabs/home/notifications/appNotifications';
import { APP_NOTIFICATIONS_OPENED } from '@/tabs/home/notifications/appNotificationsSlice';
import { openNotification } from '@/tabs/home/notifications/openNotification';

const Line = () => <View style={styles.line} />;

/** Loads older notifications. Disappears when there are no more. */
const MoreButton = ({ count }: { count: number }) => {
  const dispatch = useAppDispatch();
  const [isBusy, setIsBusy] = useState(false);
  /** The number of notifications before the last load: if it has not grown since, there are no more. */
  const [countBeforeLoad, setCountBeforeLoad] = useState<number | null>(null);

  const loadMore = async () => {
    if (ensureOnline()) {
      setIsBusy(true);
      const hasArrived = await dispatch(getUserMoreNotifications(PAGE_SIZE));
      setIsBusy(false);
      setCountBeforeLoad(hasArrived ? count : null);
    }
  };

  return (
    count >= PAGE_SIZE &&
    count !== countBeforeLoad && (
      <ActionButton whiteTextOnlyButton disabled={isBusy} buttonStyle={styles.more} onPress={loadMore}>
        {translate(isBusy ? 'common.Loading' : 'common.Load more').toUpperCase()}
      </ActionButton>
    )
  );
};

/** The user's notifications, newest first. Opening the list marks them as seen. */
export const AppNotificationsScreen = () => {
  const dispatch = useAppDispatch();
  const notifications = useAppSelector(({ appNotifications }) => appNotifications.notifications);
  const load = useLoad(getUserNotifications, PAGE_SIZE);

  useEffect(() => {
    const unseen = notifications.filter(({ hasBeenSeen }) => !hasBeenSeen);
    if (unseen.length > 0) {
      dispatch(setNotificationsSeen(unseen.flatMap(({ notificationToken }) => notificationToken ?? [])));
    }
  }, [dispatch, notifications]);

  useOnMount(() => {
    dispatch(APP_NOTIFICATIONS_OPENED(true));
    return () => {
      dispatch(APP_NOTIFICATIONS_OPENED(false));
      // Drops the older pages, which stay only while the screen is open.
      dispatch(getUserNotifications(PAGE_SIZE));
    };
  });

  const open = (notification: AppNotification) => {
    Analytics.trackEvent(screens.AppNotificationsScreen, events.notificationClickedFromScreen);
    dispatch(openNotification(notification));
  };

  return (
    <TitledScreen
      scene="appNotifications"
      title={translate('appNotificationsScreen.Notifications')}
      testID="appNotificationsScreen"
    >
      <Loaded load={load} hasContent={notifications.length > 0}>
        {() =>
          notifications.length > 0 ? (
            <FlatList
              renderScrollComponent={renderPageScroll}
              data={notifications}
              keyExtractor={(_notification, index) => String(index)}
              renderItem={({ item }) => <AppNotificationRow notification={item} onPress={open} />}
              ListHeaderComponent={Line}
              ItemSeparatorComponent={Line}
              ListFooterComponent={
                <>
                  <Line />
                  <MoreButton count={notifications.length} />
                </>
              }
              refreshing={false}
              onRefresh={load.tryAgain}
            />
          ) : (
            <EmptyText>{translate('appNotificationsScreen.No notifications found')}</EmptyText>
          )
        }
      </Loaded>
    </TitledScreen>
  );
};

const styles = StyleSheet.create({
  line: { height: StyleSheet.hairlineWidth, backgroundColor: appColors.GREYS_GREY_3 },
  more: { alignItems: 'center', justifyContent: 'center', height: scaleModerate(56) },
});
