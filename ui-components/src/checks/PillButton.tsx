import { StyleSheet, View } from 'react-native';
import { Touchable } from 'ui-components/buttons/Touchable';
import { touchSlop } from 'ui-components/buttons/touchSlop';
import { HalvornText } from 'ui-components/text/HalvornText';
import { scaleModerate } from 'ui-components/theme/scale';
import uiKitColors from 'ui-components/theme/uiKitColors';

type PillButtonProps = {
  displayText?: string;
  isSelected?: boolean;
  onPress?: () => void;
  accessibilityLabel?: string;
  testID?: string;
};

/** One of a few answers that are shown side by side. */
export const PillButton = ({
  displayText,
  isSelected = false,
  onPress,
  accessibilityLabel,
  testID,
}: PillButtonProps) => (
  <Touchable
    style={styles.touch}
    hitSlop={touchSlop(HEIGHT)}
    onPress={onPress}
    accessibilityRole="radio"
    aria-checked={isSelected}
    accessibilityLabel={accessibilityLabel}
    testID={testID}
  >
    <View style={[styles.pill, isSelected && styles.selectedPill]}>
      <HalvornText style={isSelected && styles.selectedText}>{displayText}</HalvornText>
    </View>
  </Touchable>
);

const HEIGHT = scaleModerate(40);
const { PRIMARY_HALVORN_BLACK, PRIMARY_HALVORN_WHITE } = uiKitColors;

const styles = StyleSheet.create({
  touch: {
    width: scaleModerate(120),
    height: HEIGHT,
  },
  pill: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 100,
    borderWidth: 1,
    borderColor: PRIMARY_HALVORN_WHITE,
    backgroundColor: PRIMARY_HALVORN_BLACK,
  },
  selectedPill: {
    backgroundColor: PRIMARY_HALVORN_WHITE,
  },
  selectedText: {
    color: PRIMARY_HALVORN_BLACK,
  },
});
