import { centreSquare, PICTURE_SIDE, type Picture } from './Picture';

const chooseFile = (usesCamera: boolean) =>
  new Promise<File | null>((resolve) => {
    const input = document.createElement('input');
    input.type = 'file';
    input.accept = 'image/*';
    if (usesCamera) input.setAttribute('capture', 'user');
    input.addEventListener('change', () => resolve(input.files?.[0] ?? null));
    input.addEventListener('cancel', () => resolve(null));
    input.click();
  });

const toPicture = async (file: File): Promise<Picture> => {
  const bitmap = await createImageBitmap(file);
  const { x, y, side } = centreSquare(bitmap.width, bitmap.height);
  const canvas = document.createElement('canvas');
  canvas.width = PICTURE_SIDE;
  canvas.height = PICTURE_SIDE;
  canvas.getContext('2d')?.drawImage(bitmap, x, y, side, side, 0, 0, PICTURE_SIDE, PICTURE_SIDE);
  const blob = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', 1));
  if (!blob) throw new Error('The picture could not be drawn');
  return { uri: URL.createObjectURL(blob), size: blob.size };
};

const pick = async (usesCamera: boolean) => {
  const file = await chooseFile(usesCamera);
  return file && toPicture(file);
};

export const takePicture = () => pick(true);

export const choosePicture = () => pick(false);

/** Always null: a browser does not close the page while the player chooses a file. */
export const pendingPicture = async () => null;
