import { responsivePixelSize } from 'ui-components/theme/pointSizes';
import { darkTheme, lightTheme, sharedTypography, textStyle } from 'ui-components/theme/typography';

export const fontFamilyBold = 'MarkPro-Bold';

const heading1 = textStyle('MarkPro-Bold', 36, 44, -0.5);
const button = textStyle('MarkPro-Bold', 14, 20, responsivePixelSize(2));

const appTypography = {
  ...sharedTypography,
  ...darkTheme({
    HEADING_HEADING_1: heading1,
    HEADING_HEADING_2: textStyle('MarkPro-Bold', 24, 32, 0.5),
    BUTTON_BUTTON_2: button,
  }),
  ...lightTheme({
    HEADING_HEADING_1: heading1,
    HEADING_HEADING_2: textStyle('MarkPro-Bold', 24, 32, -0.5),
    BUTTON_BUTTON: button,
    CAPTION_CAPTION_1_BOLD: textStyle('MarkPro-Bold', 12, 16, 0),
  }),
  MARK_PRO_STRONG: { ...sharedTypography.MARK_PRO_STRONG, lineHeight: responsivePixelSize(48) },
  MARK_PRO_BOOK_FONT: { fontFamily: 'MarkPro-Book' },
  NOTIFICATION_COUNT: textStyle('MarkPro-Book', 6, 7),
  PROGRESS: textStyle('MarkPro-Book', 5, 6, responsivePixelSize(5)),
} as const;

export default appTypography;
