import * as v from 'valibot';
import { numeric } from '@/core/data/schemas';
import type { Placement } from '../recording/placement';

/** Metres. */
const LIMITS = { maxLength: 150, maxWidth: 110 };

const size = v.pipe(numeric, v.minValue(1), v.maxValue(300));

const PitchRequest = v.object({ x: numeric, y: numeric, turn: numeric, length: size, width: size });

/** For a pitch that nobody has placed, the answer contains only the limits. */
export const toPitchAnswer = (pitchId: number, pitch: Placement | undefined) =>
  pitch ? { pitchId, ...pitch, ...LIMITS } : LIMITS;

export const readPitch = (request: unknown): Placement | null => {
  const { success, output } = v.safeParse(PitchRequest, request);
  return success ? output : null;
};
