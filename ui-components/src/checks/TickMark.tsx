import { Icon } from 'ui-components/images/Icon';
import { scaleModerate } from 'ui-components/theme/scale';
import uiKitColors from 'ui-components/theme/uiKitColors';

/** The tick in a `TickSquare`. Its size includes the empty margin that all icons have. */
export const TickMark = () => (
  <Icon name="tickWhite" size={scaleModerate(18)} color={uiKitColors.HALVORN_BLACK_101010} />
);
