import type { TextStyle } from 'react-native';
import { scaleModerate } from 'ui-components';
import { textStyle } from 'ui-components/theme/typography';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';

const heading = (size: number, lineHeight: number) => ({
  ...textStyle('MarkPro-Bold', size, lineHeight),
  color: appColors.PRIMARY_HALVORN_WHITE,
  marginTop: scaleModerate(8),
});

/** How the texts of articles look, by their HTML tags. */
export const contentHubBodyStyle: Readonly<Record<string, TextStyle>> = {
  body: appTypography.MARK_PRO_DARK_THEME_BODY_BODY_1,
  h1: heading(32, 32),
  h2: heading(24, 32),
  h3: heading(18, 18),
  h4: heading(16, 16),
  h5: heading(13, 13),
  h6: heading(11, 11),
  th: { fontWeight: 'bold' },
  strong: { fontWeight: 'bold' },
  em: { fontStyle: 'italic' },
  s: { textDecorationLine: 'line-through' },
  link: { color: appColors.PRIMARY_HALVORN_ORANGE, textDecorationLine: 'underline' },
};
