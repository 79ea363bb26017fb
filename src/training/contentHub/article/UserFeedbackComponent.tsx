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
  const [opinion, setOpinion] = useState({ isHelpful: initialValue, isKnown: true });

  const choose = async (isHelpful: boolean) => {
    if (opinion.isKnown && opinion.isHelpful === isHelpful) {
      return;
    }
    const given = { isHelpful, isKnown: true };
    setOpinion(given);
    if (!(await onFeedbackChange(isHelpful))) {
      setOpinion((latest) => (latest === given ? { isHelpful, isKnown: false } : latest));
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
      onRate={choose}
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
