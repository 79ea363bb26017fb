type Card = 'metric' | 'comparison' | 'fiveMinutes' | 'pitch';

/** The cards around the upper edge of the screen, one band of the content after the other. */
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

/** Each band begins a little lower than the card that it is named for. */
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
