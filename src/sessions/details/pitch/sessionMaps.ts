import * as v from 'valibot';
import { numeric } from '@/core/data/schemas';
import { round } from '@/core/figures';
import type { SessionData } from '@/sessions/details/sessionDetailsSlice';
import { type PitchMapContent, PitchMapTypes } from './PitchMapTypes';

type Split = 'firstHalf' | 'secondHalf' | 'all';

/** True for a training, and for a match in quarters. */
export const hasNoHalves = ({ heatMapData }: SessionData) =>
  Boolean(heatMapData?.all && !heatMapData.firstHalf && !heatMapData.secondHalf);

export const splitsOf = (details: SessionData, isGame: boolean): readonly Split[] =>
  isGame && !hasNoHalves(details) ? ['firstHalf', 'secondHalf'] : ['all'];

/** Whether the data for this kind of map has arrived. */
export const hasMapData = (type: PitchMapTypes, details: SessionData) => {
  switch (type) {
    case PitchMapTypes.topSpeedMap:
      return details.positionalData !== undefined;
    case PitchMapTypes.powerPlaysMap:
      return details.sprintsData !== undefined;
    default:
      return details.heatMapData !== undefined;
  }
};

const findSplit = <Entry extends { activityType: string }>(
  entries: readonly Entry[] | undefined,
  split: Split,
) => entries?.find(({ activityType }) => activityType === split);

export const contentOf = (
  type: PitchMapTypes,
  { heatMapData, positionalData, sprintsData, pitch }: SessionData,
  split: Split,
): PitchMapContent => {
  switch (type) {
    case PitchMapTypes.heatmap:
      return { type, heat: heatMapData?.[split]?.heatmap?.data };
    case PitchMapTypes.topSpeedMap:
      return { type, topSpeedPoint: findSplit(positionalData?.positionalData, split)?.topSpeedPoint };
    case PitchMapTypes.powerPlaysMap:
      return { type, powerPlays: findSplit(sprintsData, split)?.powerPlays, pitch };
    case PitchMapTypes.zonalMap:
      return { type, zonal: heatMapData?.[split]?.zonal };
  }
};

/**
 * The value of a half or of the whole session. Undefined if unknown, for example if the player missed that half.
 */
export const figureOf = ({ distanceData }: SessionData, activityValueKey: string, split: Split) => {
  const { success, output } = v.safeParse(numeric, distanceData?.[split]?.[activityValueKey]);
  return success ? round(output, 1) : undefined;
};
