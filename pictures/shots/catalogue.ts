import type { Format } from '../studio/render';
import type { Shot } from '../studio/Shot';
import { coachingPictures, devicePictures } from './coaching';
import { headerFamilies } from './headers';

type Picture = { name: string; path: string; format: Format; draw: () => Shot };

const HEADER: Format = { width: 800, height: 450, maxBytes: 20_000 };
const CARD: Format = { width: 640, height: 427, maxBytes: 12_000 };

const IMAGES = 'src/common/img';
const HEADER_FOLDERS = {
  mens_games: 'games/mens',
  womens_games: 'games/womens',
  mens_training: 'training/mens',
  womens_training: 'training/womens',
  neutral: 'neutral',
} as const;

type Drawn = readonly (readonly [name: string, draw: () => Shot])[];

const inFolder = (folder: string, format: Format, pictures: Drawn): Picture[] =>
  pictures.map(([name, draw]) => ({ name, path: `${IMAGES}/${folder}/${name}.webp`, format, draw }));

const headers = (family: keyof typeof HEADER_FOLDERS) =>
  inFolder(`preSessionCards/${HEADER_FOLDERS[family]}`, HEADER, headerFamilies[family]);

export const shotPictures = [
  ...headers('mens_games'),
  ...headers('womens_games'),
  ...headers('mens_training'),
  ...headers('womens_training'),
  ...headers('neutral'),
  ...inFolder('trevani', CARD, coachingPictures),
  ...inFolder('deviceOptions', CARD, devicePictures),
];

/** The name without its number: "NutritionFruit" of "NutritionFruit7". */
export const familyOf = (name: string) => name.replace(/[_\d]+$/, '');
