import type { HeatPoint, PitchSize, PowerPlay, TopSpeedPoint } from '@/sessions/details/SessionSplits';

/** The numbers are part of the maps' names in analytics. */
export enum PitchMapTypes {
  heatmap = 0,
  topSpeedMap = 1,
  powerPlaysMap = 2,
  zonalMap = 3,
}

/** The content of one map. If the data is missing, the map shows an empty pitch. */
export type PitchMapContent =
  | { type: PitchMapTypes.heatmap; heat?: readonly HeatPoint[] }
  | { type: PitchMapTypes.topSpeedMap; topSpeedPoint?: TopSpeedPoint }
  | { type: PitchMapTypes.powerPlaysMap; powerPlays?: readonly PowerPlay[]; pitch?: PitchSize }
  | { type: PitchMapTypes.zonalMap; zonal?: readonly number[] };
