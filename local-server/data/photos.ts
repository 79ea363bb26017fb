import { readFileSync } from 'node:fs';
import { join } from 'node:path';

/** The app's own pictures, which the academy's articles show too. */
export const PICTURES = join(__dirname, '../../src/common/img/trevani');

/** Each picture shows one player, and no two players of a squad have the same picture. */
const PHOTOS = [
  ...[5, 7, 8, 14, 25, 42, 43, 68, 75, 79, 80, 82, 83, 84, 92].map((number) => `HomeSmart${number}`),
  ...[2, 4, 6].map((number) => `Running${number}`),
  'HomeWelcomeFTU10',
  'Running10',
  'Sprinting3',
  'Walking1',
  'Walking3',
];

export const photoOf = (playerId: number) =>
  readFileSync(join(PICTURES, `${PHOTOS[playerId % PHOTOS.length]}.webp`));
