import { StyleSheet } from 'react-native';
import { scaleModerate } from 'ui-components';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';

const side = scaleModerate(20);

/** The styles that all pop-up cards share. */
export const popUpStyles = StyleSheet.create({
  title: {
    ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_3,
    paddingHorizontal: side,
    paddingTop: side,
    textAlign: 'center',
  },
  /** Lets a text scroll when it is taller than the screen. */
  texts: { flexGrow: 0, flexShrink: 1 },
  textsContent: { paddingHorizontal: side, paddingTop: scaleModerate(8), gap: scaleModerate(12) },
  text: {
    ...appTypography.MARK_PRO_DARK_THEME_BODY_BODY_1,
    color: `${appColors.PRIMARY_HALVORN_WHITE}cc`,
    textAlign: 'center',
  },
});
