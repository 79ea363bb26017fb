import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { HalvornText } from 'ui-components/text/HalvornText';
import { scaleModerate } from 'ui-components/theme/scale';
import uiKitTypography from 'ui-components/theme/uiKitTypography';
import { Switch, type SwitchProps } from './Switch';

type ListSwitchItemProps = {
  toggleText?: string;
  /** A clearer label for a `toggleText` that says little without the heading above it. */
  accessibilityLabel?: string;
  isSelected?: boolean;
  onToggleChange?: SwitchProps['onValueChange'];
  isDisabled?: boolean;
  /** Shown below the row. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

export const ListSwitchItem = ({
  toggleText,
  accessibilityLabel = toggleText,
  isSelected,
  onToggleChange,
  isDisabled,
  children,
  style,
}: ListSwitchItemProps) => (
  <View style={style}>
    <View style={styles.row}>
      {/* Hidden from screen readers, since the switch says this text itself. */}
      <View style={styles.text} aria-hidden>
        <HalvornText style={uiKitTypography.MARK_PRO_DARK_THEME_BODY_BODY_2}>{toggleText}</HalvornText>
      </View>
      <Switch
        style={styles.toggle}
        value={isSelected}
        disabled={isDisabled}
        onValueChange={onToggleChange}
        accessibilityLabel={accessibilityLabel}
      />
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
  },
  text: {
    flex: 1,
  },
  toggle: {
    marginLeft: scaleModerate(10),
  },
});
