import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { responsivePixelSize } from './legacyStyles';

/** Returns the style with its font size rounded to whole pixels. */
export const makeStyleFontResponsive = (style: StyleProp<TextStyle>): TextStyle => {
  const { fontSize, ...rest } = StyleSheet.flatten(style) ?? {};
  return fontSize === undefined ? rest : { ...rest, fontSize: responsivePixelSize(fontSize, true) };
};
