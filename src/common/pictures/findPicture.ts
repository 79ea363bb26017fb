import type { ImageSourcePropType } from 'react-native';
import defaultPicture from '@/common/img/trevani/HomeSmart2.webp';
import { DeviceOptionsImages, TrevaniImages } from './packagedPictures';
import { webAddress } from './webAddress';

/** The name of a packaged picture: the last part of its address, without the extension. */
const baseNameOf = (source: string) => {
  const name = source.split(/[/\\]/).at(-1) ?? '';
  const dot = name.lastIndexOf('.');
  return dot < 0 ? name : name.slice(0, dot);
};

const packaged = (name: string) =>
  [TrevaniImages, DeviceOptionsImages].find((table) => Object.hasOwn(table, name))?.[name]?.();

/** Returns the packaged picture of this name, else the web address, else the default picture. */
export const findPicture = (source = '') =>
  packaged(baseNameOf(source)) ?? webAddress(source) ?? defaultPicture;

export const sourceOf = (picture: ReturnType<typeof findPicture>): ImageSourcePropType =>
  typeof picture === 'string' ? { uri: picture } : picture;
