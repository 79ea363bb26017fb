import { useSyncExternalStore } from 'react';
import type { PitchDrag } from './PitchDrag';
import type { Placement } from './placement';

/** Where the pitch is, also while it is held. Redraws the caller at each move. */
export const useHeldPitch = (drag: PitchDrag, resting: Placement) =>
  useSyncExternalStore(drag.listen, drag.getPitch) ?? resting;
