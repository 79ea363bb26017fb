import { textStyle } from 'ui-components/theme/typography';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';

const heading = (size: number, lineHeight: number) => ({
  ...textStyle('MarkPro-Bold', size, lineHeight),
  color: appColors.PRIMARY_HALVORN_WHITE,
});

/** How the texts of articles look. */
export const contentHubBodyStyle = {
  body: appTypography.MARK_PRO_DARK_THEME_BODY_BODY_1,
  /** From the first to the sixth level. */
  headings: [
    heading(32, 32),
    heading(24, 32),
    heading(18, 18),
    heading(16, 16),
    heading(13, 13),
    heading(11, 11),
  ],
  link: { color: appColors.PRIMARY_HALVORN_ORANGE, textDecorationLine: 'underline' },
} as const;
