import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon, scaleModerate, Touchable } from 'ui-components';
import { touchSlop } from 'ui-components/buttons/touchSlop';
import BodyText from '@/common/components/BodyText';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { translate } from '@/i18n/translate';

const captionOf = (isHelpful: boolean | null) => {
  if (isHelpful === null) {
    return translate('userFeedbackComponent.Was this helpful?');
  }
  return translate(
    isHelpful ? 'userFeedbackComponent.This was helpful!' : 'userFeedbackComponent.This was not helpful!',
  );
};

interface UserFeedbackProps {
  /** Null for who has not said yet. */
  initialValue: boolean | null;
  /** Resolves to true when the opinion was taken. */
  onFeedbackChange: (isHelpful: boolean) => Promise<boolean>;
}

/** Two thumbs. One that did not arrive may be pressed again. */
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
    <View style={styles.row}>
      <BodyText style={styles.caption}>{captionOf(opinion.isHelpful)}</BodyText>
      {[true, false].map((isUp) => (
        <Touchable
          key={String(isUp)}
          hitSlop={touchSlop(SIZE, SIZE)}
          onPress={() => choose(isUp)}
          accessibilityLabel={captionOf(isUp)}
          accessibilityState={{ selected: opinion.isHelpful === isUp }}
        >
          <Icon
            name={isUp ? 'icon24PxThumbUp' : 'icon24PxThumbDown'}
            size={SIZE}
            color={opinion.isHelpful === isUp ? appColors.PRIMARY_HALVORN_ORANGE : undefined}
          />
        </Touchable>
      ))}
    </View>
  );
};

const SIZE = 25;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 32,
    paddingVertical: scaleModerate(18),
    paddingHorizontal: scaleModerate(20),
    backgroundColor: appColors.GREYS_GREY_1,
  },
  caption: { ...appTypography.MARK_PRO_DARK_THEME_BODY_BODY_2, flex: 1 },
});
