import { existsSync, readdirSync, writeFileSync } from 'node:fs';
import { join, parse } from 'node:path';

const ROOT = join(import.meta.dirname, '..');

/** A folder's pictures by their names and numbers, each with the code that evaluates it when it is first shown. */
const picturesIn = (folder: string) => {
  const path = join(ROOT, 'src/common/img', folder);
  const files = existsSync(path) ? readdirSync(path) : [];
  return files
    .sort((a, b) => a.localeCompare(b, 'en', { numeric: true }))
    .map((file) => ({ name: parse(file).name, load: `() => require('@/common/img/${folder}/${file}')` }));
};

const tableOf = (name: string, folder: string) => {
  const entries = picturesIn(folder).map((picture) => `  ${picture.name}: ${picture.load},\n`);
  return `export const ${name}: PictureTable = {\n${entries.join('')}};\n`;
};

const listOf = (name: string, folder: string) => {
  const entries = picturesIn(`preSessionCards/${folder}`).map(({ load }) => `  ${load},\n`);
  return `export const ${name}: PictureList = [\n${entries.join('')}];\n`;
};

/** Shown until the app knows from which list to take a picture. */
const DEFAULT_CARD_IMAGE = `export const defaultCardImage = (): ImageRequireSource =>
  require('@/common/img/preSessionCards/training/mens/mens_training_23.webp');
`;

const write = (path: string, type: string, parts: readonly string[]) =>
  writeFileSync(
    join(ROOT, path),
    `// Made by pictures/makePictures.ts from the files in src/common/img.
import type { ImageRequireSource } from 'react-native';

${type}

${parts.join('\n')}`,
  );

/** The app finds its session and coaching pictures by these tables: every file of their folders. */
export const writePictureTables = () => {
  write(
    'src/common/pictures/packagedPictures.ts',
    'type PictureTable = Readonly<Record<string, () => ImageRequireSource>>;',
    [tableOf('TrevaniImages', 'trevani'), tableOf('DeviceOptionsImages', 'deviceOptions')],
  );
  write(
    'src/tabs/calendar/cards/planned/cardImages.ts',
    'type PictureList = readonly (() => ImageRequireSource)[];',
    [
      listOf('mensGameImages', 'games/mens'),
      listOf('womensGameImages', 'games/womens'),
      listOf('mensTrainingImages', 'training/mens'),
      listOf('womensTrainingImages', 'training/womens'),
      listOf('neutralImages', 'neutral'),
      DEFAULT_CARD_IMAGE,
    ],
  );
};
