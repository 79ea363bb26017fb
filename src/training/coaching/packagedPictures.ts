// Made by scripts/make-pictures.ts from the files in src/common/img.
import type { ImageRequireSource } from 'react-native';

type PictureTable = Readonly<Record<string, () => ImageRequireSource>>;

export const TrevaniImages: PictureTable = {
  HomeSmart2: () => require('@/common/img/trevani/HomeSmart2.webp'),
};

export const DeviceOptionsImages: PictureTable = {};
