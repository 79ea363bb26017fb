import { StyleSheet, View } from 'react-native';
import { Icon, scaleModerate, Touchable } from 'ui-components';
import BodyText from '@/common/components/BodyText';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { useAppSelector } from '@/core/store/hooks';
import type { AppNotification } from './AppNotification';
import { ageText } from './ageText';
import { hasDestination } from './notificationHandlers';

interface AppNotificationRowProps {
  notification: AppNotification;
  onPress: (notification: AppNotification) => void;
}

/** One notification; an orange dot marks it until it has been opened. */
export const AppNotificationRow = ({ notification, onPress }: AppNotificationRowProps) => {
  const { title, description, dateCreated, hasBeenClicked, additionalData } = notification;
  const isLink = useAppSelector((state) => hasDestination(additionalData, state));
  const content = (
    <>
      <View style={[styles.dot, hasBeenClicked && styles.opened]} />
      <View style={styles.texts}>
        <View style={styles.firstLine}>
          <BodyText style={styles.title}>{title}</BodyText>
          {dateCreated !== undefined && (
            <BodyText style={styles.age}>{ageText(dateCreated, Date.now())}</BodyText>
          )}
        </View>
        {description && <BodyText style={styles.description}>{description}</BodyText>}
      </View>
      {isLink && <Icon name="icon24PxChevronRight" size={scaleModerate(18)} color={appColors.GREYS_GREY_4} />}
    </>
  );
  return isLink || !hasBeenClicked ? (
    <Touchable onPress={() => onPress(notification)} style={styles.row}>
      {content}
    </Touchable>
  ) : (
    <View accessible style={styles.row}>
      {content}
    </View>
  );
};

const DOT = scaleModerate(8);
const dimmed = `${appColors.PRIMARY_HALVORN_WHITE}99`;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: scaleModerate(12),
    paddingVertical: scaleModerate(14),
    paddingHorizontal: scaleModerate(20),
  },
  dot: {
    width: DOT,
    height: DOT,
    marginTop: scaleModerate(6),
    borderRadius: DOT / 2,
    backgroundColor: appColors.PRIMARY_HALVORN_ORANGE,
  },
  opened: { backgroundColor: appColors.GREYS_GREY_3 },
  texts: { flex: 1, gap: scaleModerate(4) },
  firstLine: { flexDirection: 'row', justifyContent: 'space-between', gap: scaleModerate(8) },
  title: { ...appTypography.MARK_PRO_DARK_THEME_BODY_BODY_2, flexShrink: 1 },
  age: {
    ...appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1,
    flexShrink: 0,
    lineHeight: scaleModerate(20),
    color: dimmed,
  },
  description: { ...appTypography.MARK_PRO_DARK_THEME_BODY_BODY_1, color: dimmed },
});
