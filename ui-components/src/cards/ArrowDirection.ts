import type { IconName } from 'ui-components/images/Icon';
import uiKitColors from 'ui-components/theme/uiKitColors';

/** The icon name for each direction. */
export const ArrowDirection = {
  Up: 'arrowUp',
  Down: 'arrowDown',
} as const satisfies Record<string, IconName>;

export type ArrowDirection = (typeof ArrowDirection)[keyof typeof ArrowDirection];

const colors = {
  [ArrowDirection.Up]: uiKitColors.SEMANTIC_SUCCESS_GREEN_TEXT,
  [ArrowDirection.Down]: uiKitColors.SEMANTIC_ALERT_RED_TEXT,
};

/** Returns white if there is no direction, which means no change. */
export const getArrowDirectionColor = (direction?: ArrowDirection | null) =>
  direction ? colors[direction] : uiKitColors.PRIMARY_HALVORN_WHITE;
