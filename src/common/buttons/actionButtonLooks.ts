import type { ViewStyle } from 'react-native';
import { type ButtonLook, bareLook } from 'ui-components/buttons/buttonLook';
import { scaleModerate } from 'ui-components/theme/scale';
import appColors from '@/common/styles/appColors';
import legacyColors from '@/common/styles/legacyColors';

/** If a button sets several looks, the first one in this list is used. */
export const LOOK_ORDER = [
  'borderButton',
  'pinkBorderButton',
  'statusBorderButton',
  'roundedButton',
  'pinkButton',
  'statusButton',
  'pinkTextOnlyButton',
  'statusTextOnlyButton',
] as const;
export type ActionButtonLook = (typeof LOOK_ORDER)[number];

const { lipstick, white } = legacyColors;
const { PURE_WHITE_FFFFFF, SEMANTIC_SUCCESS_GREEN_DARK } = appColors;

const paddingVertical = scaleModerate(12);
const height = bareLook.height + 2 * paddingVertical;

/** Three boxes with round ends. They differ in the space to the left and right of the text. */
const tightBox: ViewStyle = { borderRadius: 100, paddingVertical };
const statusBox: ViewStyle = { ...tightBox, paddingHorizontal: scaleModerate(18) };
const wideBox: ViewStyle = { ...tightBox, paddingHorizontal: scaleModerate(35) };

const border = (borderColor: string, borderWidth = 0.85): ViewStyle => ({ borderColor, borderWidth });

const pinkBox: ViewStyle = { ...wideBox, backgroundColor: lipstick };

export const actionButtonLooks: Record<ActionButtonLook, ButtonLook> = {
  borderButton: { ...bareLook, height, touch: { ...wideBox, ...border(white) } },
  pinkBorderButton: { ...bareLook, height, touch: { ...wideBox, ...border(lipstick) } },
  statusBorderButton: {
    ...bareLook,
    height,
    touch: { ...statusBox, ...border(SEMANTIC_SUCCESS_GREEN_DARK) },
  },
  roundedButton: { ...bareLook, height, touch: { ...tightBox, ...border(white, 1) } },
  pinkButton: { ...bareLook, height, box: pinkBox, disabledBox: { ...pinkBox, opacity: 0.6 } },
  statusButton: {
    ...bareLook,
    height,
    box: statusBox,
    disabledBox: { ...statusBox, backgroundColor: PURE_WHITE_FFFFFF },
  },
  pinkTextOnlyButton: { ...bareLook, label: { color: lipstick } },
  statusTextOnlyButton: { ...bareLook, label: { color: SEMANTIC_SUCCESS_GREEN_DARK } },
};
