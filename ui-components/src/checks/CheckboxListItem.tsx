import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Touchable } from 'ui-components/buttons/Touchable';
import { touchSlop } from 'ui-components/buttons/touchSlop';
import { HalvornText } from 'ui-components/text/HalvornText';
import { scaleModerate } from 'ui-components/theme/scale';
import uiKitTypography from 'ui-components/theme/uiKitTypography';
import { TickMark } from './TickMark';
import { TickSquare } from './TickSquare';

type CheckboxListItemProps = {
  itemText?: string;
  isSelected?: boolean;
  isDisabled?: boolean;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
  testID?: string;
};

export const CheckboxListItem = ({
  itemText,
  isSelected = false,
  isDisabled,
  onPress,
  style,
  accessibilityLabel,
  testID,
}: CheckboxListItemProps) => (
  <Touchable
    style={[styles.row, style]}
    hitSlop={touchSlop(ROW_HEIGHT)}
    onPress={onPress}
    disabled={isDisabled}
    accessibilityRole="checkbox"
    aria-checked={isSelected}
    accessibilityLabel={accessibilityLabel}
    testID={testID}
  >
    <TickSquare isTicked={isSelected} style={styles.square}>
      <TickMark />
    </TickSquare>
    <HalvornText style={styles.text}>{itemText}</HalvornText>
  </Touchable>
);

const ROW_HEIGHT = 24;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
  },
  square: {
    borderWidth: scaleModerate(2),
    marginRight: scaleModerate(8),
  },
  text: {
    flexShrink: 1,
    ...uiKitTypography.LABEL_1,
  },
});
