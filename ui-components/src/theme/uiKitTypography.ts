import { brandColors } from './brandColors';
import { pt12, pt14 } from './pointSizes';
import { sharedTypography } from './typography';

const color = brandColors.PRIMARY_HALVORN_WHITE;

const uiKitTypography = {
  ...sharedTypography,
  MARK_PRO_BASIC_12: { fontFamily: 'MarkPro', fontSize: pt12, color },
  MARK_PRO_BASIC_14: { fontFamily: 'MarkPro', fontSize: pt14, color },
  flex1: { flex: 1 },
} as const;

export default uiKitTypography;
