import type { IconName } from 'ui-components/images/Icon';
import uiKitColors from 'ui-components/theme/uiKitColors';

/** The name of each direction's icon. */
export const ArrowDirection = {
  Up: 'arrowUp',
  Down: 'arrowDown',
} as const satisfies Record<string, IconName>;

export type ArrowDirection = (typeof ArrowDirection)[keyof typeof ArrowDirection];

const colors = {
  [ArrowDirection.Up]: uiKitColors.SEMANTIC_SUCCESS_GREEN_TEXT,
  [ArrowDirection.Down]: uiKitColors.SEMANTIC_ALERT_RED_TEXT,
};

/** White for no change. */
export const getArrowDirectionColor = (direction?: ArrowDirection | null) =>
  direction ? colors[direction] : uiKitColors.PRIMARY_HALVORN_WHITE;
