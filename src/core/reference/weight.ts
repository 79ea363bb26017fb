/** The units of weight by the ids under which the server knows them. */
export const WeightTypes = { kilograms: '1', pounds: '2' } as const;

export const systemWeightTypes = [
  { unitId: WeightTypes.kilograms, unit: 'kg' },
  { unitId: WeightTypes.pounds, unit: 'lbs' },
] as const;

const POUNDS_WEIGHT_SCALAR = 2.20462;

/** What a player may weigh, in either unit. */
export const weightLimits = (isInPounds: boolean) =>
  isInPounds ? { lightest: 44, heaviest: 440 } : { lightest: 20, heaviest: 200 };

export const convertWeight = (weight: number, toPounds: boolean) =>
  toPounds ? weight * POUNDS_WEIGHT_SCALAR : weight / POUNDS_WEIGHT_SCALAR;

/** The server stores whole kilograms, so a weight shown in pounds may be one pound off the entered one. */
export const poundsToKilograms = (pounds: number) => Math.round(convertWeight(pounds, false));

/** Saving what is shown gives the same kilograms again. */
export const kilogramsToPounds = (kilograms: number) => {
  const { lightest, heaviest } = weightLimits(true);
  return Math.min(Math.max(Math.round(convertWeight(kilograms, true)), lightest), heaviest);
};
