import type { Validator } from '@/common/forms/Validator';
import { required, requiredMessage } from '@/common/forms/validators';
import type { SubPosition } from '@/core/reference/Position';
import { mayBelongToSport } from '@/core/reference/positions';

/** A position of the player's former sport counts as missing. */
export const positionRules = (positions: readonly SubPosition[]): Validator[] => [
  required,
  (value) => (mayBelongToSport(positions, Number(value)) ? undefined : requiredMessage()),
];
