import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { scaleModerate } from 'ui-components';
import appColors from '@/common/styles/appColors';
import { translate } from '@/i18n/translate';
import { ThumbRating } from '@/training/feedback/ThumbRating';

interface UserFeedbackProps {
  /** Null if the user has not rated the article yet. */
  initialValue: boolean | null;
  /** Resolves to true when the server has the rating. */
  onFeedbackChange: (isHelpful: boolean) => Promise<boolean>;
}

/** Asks whether an article was helpful. A rating that did not reach the server can be sent again. */
export const UserFeedbackComponent = ({ initialValue, onFeedbackChange }: UserFeedbackProps) => {
  const [opinion, setOpinion] = useState({ isHelpful: initialValue, hasFailed: false });

  const rate = async (isHelpful: boolean) => {
    if (!opinion.hasFailed && opinion.isHelpful === isHelpful) {
      return;
    }
    const sent = { isHelpful, hasFailed: false };
    setOpinion(sent);
    if (!(await onFeedbackChange(isHelpful))) {
      // If the user has tapped again meanwhile, the outcome of that later rating counts.
      setOpinion((latest) => (latest === sent ? { isHelpful, hasFailed: true } : latest));
    }
  };

  return (
    <ThumbRating
      isHelpful={opinion.isHelpful}
      texts={{
        question: translate('userFeedbackComponent.Was this helpful?'),
        helpful: translate('userFeedbackComponent.This was helpful!'),
        notHelpful: translate('userFeedbackComponent.This was not helpful!'),
      }}
      onRate={rate}
      style={styles.row}
    />
  );
};

const styles = StyleSheet.create({
  row: {
    paddingVertical: scaleModerate(18),
    paddingHorizontal: scaleModerate(20),
    backgroundColor: appColors.GREYS_GREY_1,
  },
});
