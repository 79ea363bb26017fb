import { StyleSheet } from 'react-native';
import { cardBorderRadius, Icon, scaleModerate, Touchable } from 'ui-components';
import BodyText from '@/common/components/BodyText';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { AppEventBus, OPEN_PRO_MATCH_MODAL } from '@/core/events/AppEventBus';
import { translate } from '@/i18n/translate';

/** The banner of a session that can be compared with a professional's. */
export const ProMatchCard = ({ sessionId }: { sessionId: number }) => (
  <Touchable onPress={() => AppEventBus.emit(OPEN_PRO_MATCH_MODAL, sessionId)} style={styles.banner}>
    <BodyText style={styles.text}>{translate('common.You matched with a pro!')}</BodyText>
    <Icon name="icon24PxDetails" color={appColors.PRIMARY_HALVORN_BLACK} />
    <BodyText style={appTypography.MARK_PRO_LIGHT_THEME_BUTTON_BUTTON}>
      {translate('common.Details').toUpperCase()}
    </BodyText>
  </Touchable>
);

const styles = StyleSheet.create({
  banner: {
    alignSelf: 'center',
    width: '90%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleModerate(8),
    paddingVertical: scaleModerate(14),
    paddingLeft: scaleModerate(15),
    paddingRight: scaleModerate(20),
    borderTopLeftRadius: cardBorderRadius,
    borderTopRightRadius: cardBorderRadius,
    backgroundColor: appColors.PRIMARY_HALVORN_ORANGE,
  },
  text: { ...appTypography.MARK_PRO_LIGHT_THEME_BODY_BODY_1, flex: 1 },
});
