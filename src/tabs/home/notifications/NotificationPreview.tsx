import { useEffect, useState } from 'react';
import { Animated, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { scaleModerate, Touchable } from 'ui-components';
import { selectAttention } from '@/attention/attentionSlice';
import BodyText from '@/common/components/BodyText';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import Analytics from '@/core/analytics/Analytics';
import { events } from '@/core/analytics/events';
import { screens } from '@/core/analytics/screens';
import { CLOSE_LOAD_LIGHTBOX } from '@/core/events/AppEventBus';
import { useAppEvent } from '@/core/events/useAppEvent';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { useScreenSize } from '@/platform/screen/screenSize';
import type { AppNotification } from './AppNotification';
import { APP_NOTIFICATION_PREVIEWED, selectPreview } from './appNotificationsSlice';
import { openNotification } from './openNotification';

/** The banner waits this long, so that the player can look at the screen first. */
const WAIT_MS = 5000;
/** The banner stays open this long. */
const SHOWN_MS = 5000;
const SLIDE_MS = 300;

const Banner = ({ notification, style }: { notification: AppNotification; style: StyleProp<ViewStyle> }) => {
  const dispatch = useAppDispatch();
  /** From 0, when the banner is hidden, to 1, when it is fully open. */
  const [openness] = useState(() => new Animated.Value(0));
  const title = notification.title || translate('appNotificationsButton.New Notification');

  useEffect(() => {
    const slide = (toValue: number) =>
      // The native driver can't animate a width.
      Animated.timing(openness, { toValue, duration: SLIDE_MS, useNativeDriver: false });
    const showing = Animated.sequence([slide(1), Animated.delay(SHOWN_MS), slide(0)]);
    showing.start(({ finished }) => finished && dispatch(APP_NOTIFICATION_PREVIEWED()));
    return () => showing.stop();
  }, [dispatch, openness]);

  const open = () => {
    Analytics.trackEvent(screens.AppNotificationsScreen, events.notificationClickedFromPreview);
    dispatch(APP_NOTIFICATION_PREVIEWED());
    dispatch(openNotification(notification));
  };

  const fullWidth = useScreenSize().width - ENVELOPE;
  const width = openness.interpolate({ inputRange: [0, 1], outputRange: [0, fullWidth] });
  return (
    <Animated.View style={[styles.banner, style, { width, opacity: openness }]}>
      <Touchable
        onPress={open}
        accessibilityLabel={title}
        testID="notificationPreview"
        style={[styles.touch, { width: fullWidth }]}
      >
        <BodyText style={styles.title} numberOfLines={1}>
          {title}
        </BodyText>
      </Touchable>
    </Animated.View>
  );
};

/** Whether the player has had time to look at the screen, counted anew when the splash closes. */
const useHasWaited = () => {
  /** Null once the wait is over. */
  const [waitingSince, setWaitingSince] = useState<number | null>(() => Date.now());
  useEffect(() => {
    const timer = waitingSince === null ? undefined : setTimeout(() => setWaitingSince(null), WAIT_MS);
    return () => clearTimeout(timer);
  }, [waitingSince]);
  useAppEvent(CLOSE_LOAD_LIGHTBOX, () => setWaitingSince(Date.now()));
  return waitingSince === null;
};

/** Slides out with the newest unseen notification, once after each new arrival. */
export const NotificationPreview = ({ style }: { style: StyleProp<ViewStyle> }) => {
  const notification = useAppSelector(selectPreview);
  const hasPopUp = useAppSelector((state) => selectAttention(state) !== undefined);
  const hasWaited = useHasWaited();
  return (
    notification &&
    hasWaited &&
    !hasPopUp && <Banner key={notification.notificationToken} notification={notification} style={style} />
  );
};

/** The width of the envelope icon beside the banner, with the space around it. */
const ENVELOPE = scaleModerate(44 + 24);
const HEIGHT = scaleModerate(34);

const styles = StyleSheet.create({
  banner: {
    height: HEIGHT,
    borderRadius: HEIGHT / 2,
    overflow: 'hidden',
    backgroundColor: appColors.PRIMARY_HALVORN_WHITE,
  },
  touch: { height: HEIGHT, justifyContent: 'center', paddingHorizontal: scaleModerate(16) },
  title: appTypography.MARK_PRO_LIGHT_THEME_BODY_BODY_2,
});
