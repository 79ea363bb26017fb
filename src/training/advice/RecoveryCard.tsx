import { StyleSheet, View } from 'react-native';
import { Icon, scaleModerate, Touchable } from 'ui-components';
import { touchSlop } from 'ui-components/buttons/touchSlop';
import BodyText from '@/common/components/BodyText';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { translate } from '@/i18n/translate';
import type { RecoveryTip } from './AdviceCard';
import { AdvicePicture } from './AdvicePicture';
import { adviceStyles } from './adviceStyles';
import { useAdviceRating } from './useAdviceRating';

interface RecoveryCardProps {
  tip: RecoveryTip;
  /** The session that the tip is for; a sample has none. */
  sessionId?: number;
}

const questionOf = (isHelpful: boolean | undefined) => {
  if (isHelpful === undefined) {
    return translate('recoveryCard.Was this helpful');
  }
  return translate(isHelpful ? 'recoveryCard.This was helpful' : 'recoveryCard.This was not helpful');
};

interface ThumbProps {
  isUp: boolean;
  isChosen: boolean;
  onPress: () => void;
}

const Thumb = ({ isUp, isChosen, onPress }: ThumbProps) => (
  <Touchable
    activeOpacity={1}
    hitSlop={touchSlop(THUMB, THUMB)}
    onPress={onPress}
    accessibilityLabel={translate(
      isUp ? 'recoveryCard.This was helpful' : 'recoveryCard.This was not helpful',
    )}
    accessibilityState={{ selected: isChosen }}
  >
    <Icon
      name={isUp ? 'icon24PxThumbUp' : 'icon24PxThumbDown'}
      size={THUMB}
      color={isChosen ? appColors.ORANGE_TINT_ORANGE_TINT_1 : undefined}
    />
  </Touchable>
);

/** A tip for after a session, which the player can rate. */
export const RecoveryCard = ({ tip, sessionId }: RecoveryCardProps) => {
  const { isHelpful, rate } = useAdviceRating(sessionId, tip);
  return (
    <View style={adviceStyles.card}>
      <AdvicePicture imageUrl={tip.imageUrl} tag={tip.tag} shadeStart={0.3}>
        <BodyText style={appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_1}>{tip.title}</BodyText>
      </AdvicePicture>
      <View style={adviceStyles.body}>
        <BodyText>{tip.description}</BodyText>
        <View style={styles.divider} />
        <View style={styles.rating}>
          <BodyText style={styles.question}>{questionOf(isHelpful)}</BodyText>
          <Thumb isUp isChosen={isHelpful === true} onPress={() => rate(true)} />
          <Thumb isUp={false} isChosen={isHelpful === false} onPress={() => rate(false)} />
        </View>
      </View>
    </View>
  );
};

const THUMB = 24;

const styles = StyleSheet.create({
  divider: { height: 1, marginVertical: scaleModerate(16), backgroundColor: appColors.GREYS_GREY_4 },
  rating: { flexDirection: 'row', alignItems: 'center', gap: scaleModerate(24) },
  question: { ...appTypography.MARK_PRO_DARK_THEME_BODY_BODY_2, flex: 1 },
});
