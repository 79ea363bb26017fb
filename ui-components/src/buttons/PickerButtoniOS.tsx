import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Icon } from 'ui-components/images/Icon';
import { HalvornText } from 'ui-components/text/HalvornText';
import { scaleModerate } from 'ui-components/theme/scale';
import uiKitTypography from 'ui-components/theme/uiKitTypography';
import type { FieldErrorProps } from '@/platform/controls/screenReader';
import { Touchable } from './Touchable';
import { touchSlop } from './touchSlop';

type PickerButtoniOSProps = {
  displayText?: string;
  onPress?: () => void;
  hideChevron?: boolean;
  textStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
  testID?: string;
  fieldErrorProps?: FieldErrorProps;
};

/** A row that shows the chosen item and opens a picker. */
export const PickerButtoniOS = ({
  displayText,
  onPress,
  hideChevron,
  textStyle,
  containerStyle,
  accessibilityLabel,
  testID,
  fieldErrorProps,
}: PickerButtoniOSProps) => (
  <View style={containerStyle}>
    <Touchable
      style={styles.row}
      hitSlop={touchSlop(LINE_HEIGHT)}
      onPress={onPress}
      accessibilityLabel={accessibilityLabel}
      testID={testID}
      {...fieldErrorProps}
    >
      <HalvornText style={[styles.text, textStyle]}>{displayText}</HalvornText>
      {!hideChevron && <Icon name="icon24PxChevronDown" style={styles.chevron} />}
    </Touchable>
  </View>
);

const LINE_HEIGHT = 28;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
  },
  text: {
    flex: 1,
    ...uiKitTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_3,
  },
  chevron: {
    marginLeft: scaleModerate(1),
    marginRight: scaleModerate(11),
  },
});
