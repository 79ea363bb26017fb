type Card = 'metric' | 'comparison' | 'fiveMinutes' | 'pitch';

/** The content is divided into equal bands. These are the cards in view when the screen begins in each of them. */
const MATCH_BANDS: readonly (readonly Card[])[] = [
  ['metric', 'comparison'],
  ['comparison', 'fiveMinutes'],
  ['fiveMinutes', 'pitch'],
  ['pitch'],
];
const TRAINING_BANDS: readonly (readonly Card[])[] = [
  ['metric', 'fiveMinutes'],
  ['fiveMinutes', 'pitch'],
  ['pitch'],
];

/** Points by which all bands begin lower than the content. */
const SHIFT = 30;

/** The cards near the shown part of the content, whose figures should be animated. */
export const cardsInView = (contentHeight: number, offset: number, isGame: boolean): readonly Card[] => {
  const bands = isGame ? MATCH_BANDS : TRAINING_BANDS;
  if (!(contentHeight > 0 && offset >= SHIFT)) {
    return ['metric'];
  }
  // The border between two bands belongs to the upper one.
  const band = Math.max(0, Math.ceil(((offset - SHIFT) * bands.length) / contentHeight) - 1);
  return bands[band] ?? ['metric'];
};
