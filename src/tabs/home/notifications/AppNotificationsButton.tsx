import { useIsFocused } from '@react-navigation/native';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Icon, scaleModerate, Touchable } from 'ui-components';
import BodyText from '@/common/components/BodyText';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { router } from '@/core/router/router';
import { useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { selectUnseenCount } from './appNotificationsSlice';
import { NotificationPreview } from './NotificationPreview';

/** The badge has room for two digits. */
const countText = (count: number) => (count > 99 ? '99' : String(count));

/** Opens the notifications. Shows how many are new, and the newest one for a while. */
export const AppNotificationsButton = ({ style }: { style?: StyleProp<ViewStyle> }) => {
  const isDemo = useAppSelector(({ userData }) => userData.isDemo);
  const unseen = useAppSelector(selectUnseenCount);
  const isFocused = useIsFocused();
  const name = translate('appNotificationsScreen.Notifications');
  return (
    !isDemo && (
      <View style={[styles.place, style]}>
        {isFocused && <NotificationPreview style={styles.preview} />}
        <Touchable
          onPress={() => router.open('appNotifications')}
          accessibilityLabel={unseen > 0 ? `${name}: ${unseen}` : name}
          testID="appNotificationsButton"
          style={styles.button}
        >
          <View style={[styles.disc, unseen > 0 && styles.unseen]}>
            <Icon name="email_semi" size={scaleModerate(20)} />
          </View>
          {unseen > 0 && (
            <View style={styles.badge}>
              <BodyText style={styles.count}>{countText(unseen)}</BodyText>
            </View>
          )}
        </Touchable>
      </View>
    )
  );
};

export const BUTTON_SIZE = scaleModerate(44);
const DISC = scaleModerate(34);
const BADGE = scaleModerate(18);

const styles = StyleSheet.create({
  place: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
  preview: { position: 'absolute', right: BUTTON_SIZE },
  button: { width: BUTTON_SIZE, height: BUTTON_SIZE, alignItems: 'center', justifyContent: 'center' },
  disc: {
    width: DISC,
    height: DISC,
    borderRadius: DISC / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  unseen: { backgroundColor: appColors.PRIMARY_HALVORN_ORANGE },
  badge: {
    position: 'absolute',
    top: 0,
    right: 0,
    minWidth: BADGE,
    height: BADGE,
    borderRadius: BADGE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: appColors.SEMANTIC_INFORMATION_BLUE_DARK,
  },
  count: appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1_BOLD,
});
