export type CardName = 'metric' | 'comparison' | 'fiveMinutes' | 'pitch';

/**
 * The scrolled content is divided into equal bands. Each entry lists the cards in view when the top of the screen
 * is in that band.
 */
const MATCH_BANDS: readonly (readonly CardName[])[] = [
  ['metric', 'comparison'],
  ['comparison', 'fiveMinutes'],
  ['fiveMinutes', 'pitch'],
  ['pitch'],
];
const TRAINING_BANDS: readonly (readonly CardName[])[] = [
  ['metric', 'fiveMinutes'],
  ['fiveMinutes', 'pitch'],
  ['pitch'],
];

/** All bands begin this many points below the top of the content. */
const SHIFT = 30;

/** Returns the cards that are in view, whose figures should be animated. */
export const cardsInView = (contentHeight: number, offset: number, isGame: boolean): readonly CardName[] => {
  const bands = isGame ? MATCH_BANDS : TRAINING_BANDS;
  if (!(contentHeight > 0 && offset >= SHIFT)) {
    return ['metric'];
  }
  // An offset exactly between two bands belongs to the upper band.
  const band = Math.max(0, Math.ceil(((offset - SHIFT) * bands.length) / contentHeight) - 1);
  return bands[band] ?? ['metric'];
};
