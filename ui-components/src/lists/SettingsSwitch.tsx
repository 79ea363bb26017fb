import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { HalvornText } from 'ui-components/text/HalvornText';
import { scaleModerate } from 'ui-components/theme/scale';
import uiKitTypography from 'ui-components/theme/uiKitTypography';
import { ListSwitchItem } from './ListSwitchItem';
import type { SwitchProps } from './Switch';

export type SettingsSwitchProps = Pick<SwitchProps, 'value' | 'onValueChange'> & {
  heading?: string;
  switchText?: string;
  /** A text below the switch. */
  additionalText?: string;
  containerStyle?: StyleProp<ViewStyle>;
  headingTextStyle?: StyleProp<TextStyle>;
};

export const SettingsSwitch = ({
  heading,
  switchText,
  additionalText,
  value,
  onValueChange,
  containerStyle,
  headingTextStyle,
}: SettingsSwitchProps) => (
  <View style={containerStyle}>
    {heading ? <HalvornText style={[styles.heading, headingTextStyle]}>{heading}</HalvornText> : null}
    <ListSwitchItem
      toggleText={switchText}
      accessibilityLabel={[heading, switchText].filter(Boolean).join(': ')}
      isSelected={value}
      onToggleChange={onValueChange}
    />
    {additionalText ? <HalvornText style={styles.caption}>{additionalText}</HalvornText> : null}
  </View>
);

const styles = StyleSheet.create({
  heading: {
    ...uiKitTypography.MARK_PRO_DARK_THEME_BODY_BODY_2,
    marginBottom: scaleModerate(8),
  },
  caption: {
    ...uiKitTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1,
    marginTop: scaleModerate(8),
  },
});
