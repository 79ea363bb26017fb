import { existsSync, readdirSync, writeFileSync } from 'node:fs';
import { join, parse } from 'node:path';

const ROOT = join(import.meta.dirname, '../..');

const entriesOf = (folder: string) => {
  const path = join(ROOT, 'src/common/img', folder);
  const files = existsSync(path) ? readdirSync(path).sort() : [];
  return files
    .map((file) => `  ${parse(file).name}: () => require('@/common/img/${folder}/${file}'),\n`)
    .join('');
};

const tableOf = (name: string, folder: string) => {
  const entries = entriesOf(folder);
  return `export const ${name}: PictureTable = {${entries && `\n${entries}`}};\n`;
};

/** The app finds its coaching pictures by these tables: every file in the two folders, by its name. */
export const writePictureTables = () =>
  writeFileSync(
    join(ROOT, 'src/training/coaching/packagedPictures.ts'),
    `// Made by scripts/make-pictures.ts from the files in src/common/img.
import type { ImageRequireSource } from 'react-native';

type PictureTable = Readonly<Record<string, () => ImageRequireSource>>;

${tableOf('TrevaniImages', 'trevani')}
${tableOf('DeviceOptionsImages', 'deviceOptions')}`,
  );
