import type { HeatPoint, PitchSize, PowerPlay, TopSpeedPoint } from '@/sessions/details/sessionDetailsSlice';

/** The numbers are part of the names by which the reports know the maps. */
export enum PitchMapTypes {
  heatmap = 0,
  topSpeedMap = 1,
  powerPlaysMap = 2,
  zonalMap = 3,
}

/** What one map shows; without its data the pitch is empty. */
export type PitchMapContent =
  | { type: PitchMapTypes.heatmap; heat?: readonly HeatPoint[] }
  | { type: PitchMapTypes.topSpeedMap; topSpeedPoint?: TopSpeedPoint }
  | { type: PitchMapTypes.powerPlaysMap; powerPlays?: readonly PowerPlay[]; pitch?: PitchSize }
  | { type: PitchMapTypes.zonalMap; zonal?: readonly number[] };
