import type { HeatPoint, PitchSize, PowerPlay, TopSpeedPoint } from '@/sessions/details/SessionSplits';

/** The numbers are part of the maps' names in analytics. */
export enum PitchMapTypes {
  heatmap = 0,
  topSpeedMap = 1,
  powerPlaysMap = 2,
  zonalMap = 3,
}

/** The content of one map. Without data the pitch is empty. */
export type PitchMapContent =
  | { type: PitchMapTypes.heatmap; heat?: readonly HeatPoint[] }
  | { type: PitchMapTypes.topSpeedMap; topSpeedPoint?: TopSpeedPoint }
  | { type: PitchMapTypes.powerPlaysMap; powerPlays?: readonly PowerPlay[]; pitch?: PitchSize }
  | { type: PitchMapTypes.zonalMap; zonal?: readonly number[] };
