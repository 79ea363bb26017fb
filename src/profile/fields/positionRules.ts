import type { Validator } from '@/common/forms/Validator';
import { required, requiredMessage } from '@/common/forms/validators';
import type { SubPosition } from '@/core/reference/Position';
import { isPossiblyOf } from '@/core/reference/positions';

/** A position that was chosen before the sport was changed counts as none. */
export const positionRules = (positions: readonly SubPosition[]): Validator[] => [
  required,
  (value) => (isPossiblyOf(positions, Number(value)) ? undefined : requiredMessage()),
];
