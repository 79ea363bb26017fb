import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Icon, scaleModerate, Touchable } from 'ui-components';
import { touchSlop } from 'ui-components/buttons/touchSlop';
import BodyText from '@/common/components/BodyText';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';

interface ThumbRatingProps {
  /** Null or undefined if the user has not rated yet. */
  isHelpful: boolean | null | undefined;
  texts: { question: string; helpful: string; notHelpful: string };
  onRate: (isHelpful: boolean) => void;
  style?: StyleProp<ViewStyle>;
}

/** Asks whether something was helpful: thumb up or down. */
export const ThumbRating = ({ isHelpful, texts, onRate, style }: ThumbRatingProps) => {
  const textOf = (isUp: boolean) => (isUp ? texts.helpful : texts.notHelpful);
  return (
    <View style={[styles.row, style]}>
      <BodyText style={styles.caption}>{isHelpful == null ? texts.question : textOf(isHelpful)}</BodyText>
      {[true, false].map((isUp) => (
        <Touchable
          key={String(isUp)}
          activeOpacity={1}
          hitSlop={touchSlop(THUMB, THUMB)}
          onPress={() => onRate(isUp)}
          accessibilityLabel={textOf(isUp)}
          accessibilityRole="radio"
          aria-checked={isHelpful === isUp}
        >
          <Icon
            name={isUp ? 'icon24PxThumbUp' : 'icon24PxThumbDown'}
            size={THUMB}
            color={isHelpful === isUp ? appColors.PRIMARY_HALVORN_ORANGE : undefined}
            isFilled={isHelpful === isUp}
          />
        </Touchable>
      ))}
    </View>
  );
};

const THUMB = 24;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: scaleModerate(28) },
  caption: { ...appTypography.MARK_PRO_DARK_THEME_BODY_BODY_2, flex: 1 },
});
