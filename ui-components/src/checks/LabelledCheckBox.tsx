import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { HalvornText } from 'ui-components/text/HalvornText';
import { scaleModerate } from 'ui-components/theme/scale';
import uiKitTypography from 'ui-components/theme/uiKitTypography';
import CheckBox from './CheckBox';

type LabelledCheckBoxProps = {
  children?: ReactNode;
  /** The initial state. */
  checked?: boolean;
  onPress?: (isChecked: boolean) => void;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
  testID?: string;
};

export const LabelledCheckBox = ({
  children,
  checked,
  onPress,
  style,
  accessibilityLabel,
  testID,
}: LabelledCheckBoxProps) => (
  <View style={[styles.row, style]}>
    <CheckBox checked={checked} onChange={onPress} accessibilityLabel={accessibilityLabel} testID={testID} />
    <View style={styles.caption}>
      <HalvornText style={styles.text}>{children}</HalvornText>
    </View>
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
  },
  caption: {
    flexShrink: 1,
    justifyContent: 'center',
    marginLeft: scaleModerate(10),
    marginRight: scaleModerate(20),
  },
  text: {
    textAlign: 'left',
    ...uiKitTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_3,
  },
});
