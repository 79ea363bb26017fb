import type { TextStyle } from 'react-native';
import { brandColors } from './brandColors';
import { responsivePixelSize } from './pointSizes';

const { PRIMARY_HALVORN_BLACK, PRIMARY_HALVORN_ORANGE, PRIMARY_HALVORN_WHITE } = brandColors;

type FontFamily = 'MarkPro' | 'MarkPro-Bold' | 'MarkPro-Book';

export const textStyle = (
  fontFamily: FontFamily,
  fontSize: number,
  lineHeight: number,
  letterSpacing?: number,
) => ({
  fontFamily,
  fontSize: responsivePixelSize(fontSize),
  lineHeight: responsivePixelSize(lineHeight),
  ...(letterSpacing !== undefined && { letterSpacing }),
});

type Themed<Theme extends string, Name extends string> = Record<`MARK_PRO_${Theme}_THEME_${Name}`, TextStyle>;

/** Adds the theme to the name of each style, and the theme's colour to each style that has no colour. */
const themed = <Theme extends 'DARK' | 'LIGHT', Name extends string>(
  theme: Theme,
  styles: Record<Name, TextStyle>,
) => {
  const color = theme === 'DARK' ? PRIMARY_HALVORN_WHITE : PRIMARY_HALVORN_BLACK;
  const entries = Object.entries<TextStyle>(styles).map(([name, style]) => [
    `MARK_PRO_${theme}_THEME_${name}`,
    { color, ...style },
  ]);
  return Object.fromEntries(entries) as Themed<Theme, Name>;
};

export const darkTheme = <Name extends string>(styles: Record<Name, TextStyle>) => themed('DARK', styles);
export const lightTheme = <Name extends string>(styles: Record<Name, TextStyle>) => themed('LIGHT', styles);

const genericStyles = {
  HEADING_1: textStyle('MarkPro-Bold', 36, 44),
  HEADING_2: textStyle('MarkPro-Bold', 24, 32),
  HEADING_3: textStyle('MarkPro-Bold', 20, 28),
  HEADING_4: textStyle('MarkPro-Bold', 18, 24),
  HEADING_5: textStyle('MarkPro-Bold', 16, 24),
  HEADING_6: textStyle('MarkPro', 16, 24),
  BODY_1: textStyle('MarkPro', 14, 20),
  BODY_2: textStyle('MarkPro-Bold', 14, 20),
  LABEL_1: textStyle('MarkPro-Bold', 12, 15, 0.5),
  LABEL_2: textStyle('MarkPro-Bold', 12, 15),
  CAPTION_1: textStyle('MarkPro', 12, 16),
  CAPTION_2: textStyle('MarkPro', 10, 16),
  BUTTON: textStyle('MarkPro-Bold', 14, 18, 2),
  LINK: textStyle('MarkPro-Bold', 14, 20),
};

const label = textStyle('MarkPro-Bold', 14, 16, responsivePixelSize(0.5));

const bothThemes = {
  HEADING_HEADING_1: textStyle('MarkPro-Bold', 36, 44, 0),
  HEADING_HEADING_2: textStyle('MarkPro-Bold', 24, 32, 0),
  HEADING_HEADING_3: textStyle('MarkPro-Bold', 20, 28, 0),
  HEADING_HEADING_4: textStyle('MarkPro-Bold', 16, 24, 0),
  LINK_PRIMARY_LINK: { ...textStyle('MarkPro-Bold', 14, 20, 0), color: PRIMARY_HALVORN_ORANGE },
  LINK_SECONDARY_LINK: textStyle('MarkPro-Bold', 14, 20, 0),
  LABEL_LABEL_1: label,
  LABEL_LABEL_2: label,
  BODY_BODY_1: textStyle('MarkPro-Book', 14, 20, 0),
  BODY_BODY_2: textStyle('MarkPro-Bold', 14, 20, 0),
  CAPTION_CAPTION_1: textStyle('MarkPro-Book', 12, 16, 0),
  CAPTION_CAPTION_2: textStyle('MarkPro-Book', 10, 16, 0),
};

const captionBold = textStyle('MarkPro-Bold', 12, 16, 0);

/** The text styles that the kit and the app share. */
export const sharedTypography = {
  ...genericStyles,
  ...lightTheme({ ...bothThemes, BUTTON_BUTTON: textStyle('MarkPro-Bold', 14, 20, 2) }),
  ...darkTheme({
    ...bothThemes,
    LINK_TERTIARY_LINK: { ...textStyle('MarkPro-Bold', 11, 14, 0), color: PRIMARY_HALVORN_ORANGE },
    BUTTON_BUTTON_2: textStyle('MarkPro-Bold', 14, 20, 2),
    CAPTION_CAPTION_1_BOLD: captionBold,
    CAPTION_CAPTION_3: textStyle('MarkPro-Book', 11, 14, 0),
  }),
  MARK_PRO_STRONG: { ...textStyle('MarkPro-Bold', 72, 72, 0), color: PRIMARY_HALVORN_WHITE },
  centered: { textAlign: 'center' },
  defaultErrorStyle: { color: brandColors.SEMANTIC_ALERT_RED_LIGHT },
} as const;
