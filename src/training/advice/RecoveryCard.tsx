import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import type { RecoveryTip } from '@/calendar/AdviceCard';
import BodyText from '@/common/components/BodyText';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { translate } from '@/i18n/translate';
import { ThumbRating } from '@/training/feedback/ThumbRating';
import { AdvicePicture } from './AdvicePicture';
import { adviceStyles } from './adviceStyles';
import { useAdviceRating } from './useAdviceRating';

interface RecoveryCardProps {
  tip: RecoveryTip;
  /** The session that the tip is for. Undefined for a sample tip. */
  sessionId?: number;
}

/** A tip for the recovery after a session. The player can rate it. */
export const RecoveryCard = ({ tip, sessionId }: RecoveryCardProps) => {
  const { isHelpful, rate } = useAdviceRating(sessionId, tip);
  return (
    <View style={adviceStyles.card}>
      <AdvicePicture imageUrl={tip.imageUrl} tag={tip.tag} shadeStart={0.3}>
        <BodyText style={appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_1} isHeading>
          {tip.title}
        </BodyText>
      </AdvicePicture>
      <View style={adviceStyles.body}>
        <BodyText>{tip.description}</BodyText>
        <View style={styles.divider} />
        <ThumbRating
          isHelpful={isHelpful}
          texts={{
            question: translate('recoveryCard.Was this helpful'),
            helpful: translate('recoveryCard.This was helpful'),
            notHelpful: translate('recoveryCard.This was not helpful'),
          }}
          onRate={rate}
        />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  divider: { height: 1, marginVertical: scaleModerate(16), backgroundColor: appColors.GREYS_GREY_4 },
});
