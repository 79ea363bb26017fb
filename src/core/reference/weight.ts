/** The server's ids for the units of weight. */
export const WeightTypes = { kilograms: '1', pounds: '2' } as const;

export const systemWeightTypes = [
  { unitId: WeightTypes.kilograms, unit: 'kg' },
  { unitId: WeightTypes.pounds, unit: 'lbs' },
] as const;

const POUNDS_WEIGHT_SCALAR = 2.20462;

/** The lightest and the heaviest weight that a player may enter, in the chosen unit. */
export const weightLimits = (isInPounds: boolean) =>
  isInPounds ? { lightest: 44, heaviest: 440 } : { lightest: 20, heaviest: 200 };

export const convertWeight = (weight: number, toPounds: boolean) =>
  toPounds ? weight * POUNDS_WEIGHT_SCALAR : weight / POUNDS_WEIGHT_SCALAR;

/** The server stores whole kilograms, so a weight shown in pounds may be one pound off the entered one. */
export const poundsToKilograms = (pounds: number) => Math.round(convertWeight(pounds, false));

/** Rounds to whole pounds. Saving the shown weight again doesn't change the stored kilograms. */
export const kilogramsToPounds = (kilograms: number) => {
  const { lightest, heaviest } = weightLimits(true);
  return Math.min(Math.max(Math.round(convertWeight(kilograms, true)), lightest), heaviest);
};
