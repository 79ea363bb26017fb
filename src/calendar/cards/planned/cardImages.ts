import type { ImageRequireSource } from 'react-native';

/** Each is read when it is first shown. */
type CardImages = readonly (() => ImageRequireSource)[];

export const mensGameImages: CardImages = [
  () => require('@/common/styles/halvornOne/images/mod_1.webp'),
  () => require('@/common/styles/halvornOne/images/mod_2.webp'),
  () => require('@/common/styles/halvornOne/images/mod_3.webp'),
];

export const womensGameImages: CardImages = mensGameImages;

export const mensTrainingImages: CardImages = [
  () => require('@/common/img/intro2.webp'),
  () => require('@/common/img/intro3.webp'),
  () => require('@/common/img/pitchRun.webp'),
];

export const womensTrainingImages: CardImages = mensTrainingImages;

export const defaultCardImage = (): ImageRequireSource => require('@/common/img/pitchRun.webp');
