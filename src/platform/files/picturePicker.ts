import { File } from 'expo-file-system';
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import {
  getPendingResultAsync,
  type ImagePickerAsset,
  type ImagePickerOptions,
  type ImagePickerResult,
  launchCameraAsync,
  launchImageLibraryAsync,
} from 'expo-image-picker';
import { centreSquare, PICTURE_SIDE, type Picture } from './Picture';

/** The system's crop screen lets the player choose which part of the picture the round avatar shows. */
const options: ImagePickerOptions = {
  mediaTypes: 'images',
  quality: 1,
  allowsEditing: true,
  aspect: [1, 1],
  shape: 'oval',
};

const toPicture = async ({ uri, width, height }: ImagePickerAsset): Promise<Picture> => {
  const { x, y, side } = centreSquare(width, height);
  const image = await ImageManipulator.manipulate(uri)
    .crop({ originX: x, originY: y, width: side, height: side })
    .resize({ width: PICTURE_SIDE, height: PICTURE_SIDE })
    .renderAsync();
  const file = await image.saveAsync({ format: SaveFormat.JPEG, compress: 1 });
  return { uri: file.uri, size: new File(file.uri).size ?? 0 };
};

const firstPicture = ({ assets }: ImagePickerResult) => (assets?.[0] ? toPicture(assets[0]) : null);

/** The picture that the player took or chose while Android had closed the app in the background. */
export const pendingPicture = async () => {
  const pending = await getPendingResultAsync();
  return pending && 'assets' in pending ? firstPicture(pending) : null;
};

/** Resolves to null if the player takes no picture. */
export const takePicture = async () => firstPicture(await launchCameraAsync(options));

/**
 * The system's picture library needs no permission, since the app gets only the picture that the player chooses.
 */
export const choosePicture = async () => firstPicture(await launchImageLibraryAsync(options));
