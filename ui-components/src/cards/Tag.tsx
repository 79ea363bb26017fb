import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { HalvornText } from 'ui-components/text/HalvornText';
import { scaleModerate } from 'ui-components/theme/scale';
import uiKitColors from 'ui-components/theme/uiKitColors';
import uiKitTypography from 'ui-components/theme/uiKitTypography';

export type TagProps = {
  value?: string;
  /** The maximum number of lines for a long value. */
  lines?: number;
  leftIcon?: ReactNode;
  rightIcon?: ReactNode;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};

export const Tag = ({ value, lines = 1, leftIcon, rightIcon, style, textStyle }: TagProps) => (
  <View style={[styles.tag, style]}>
    {leftIcon}
    <HalvornText style={[uiKitTypography.LABEL_2, styles.text, textStyle]} numberOfLines={lines}>
      {value}
    </HalvornText>
    {rightIcon}
  </View>
);

const styles = StyleSheet.create({
  tag: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleModerate(6),
    maxWidth: '100%',
    alignSelf: 'flex-start',
    height: scaleModerate(23),
    paddingHorizontal: scaleModerate(8),
    margin: scaleModerate(4),
    borderRadius: scaleModerate(12),
    backgroundColor: uiKitColors.GREYS_GREY_3,
  },
  text: {
    flexShrink: 1,
  },
});
