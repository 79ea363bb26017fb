import { File, Paths } from 'expo-file-system';

const folder = () => `${Paths.cache.uri.replace(/\/$/, '')}_cachedimages`;

/** The address of a picture's copy on the phone, which is fetched at its first use and then stays. */
export const cachedPicture = async (address: string, name: string) => {
  const file = new File(folder(), `${name}.jpg`);
  if (!file.exists) {
    file.parentDirectory.create({ intermediates: true, idempotent: true });
    // Two cards may ask for the same picture at the same time.
    await File.downloadFileAsync(address, file, { idempotent: true });
  }
  return file.uri;
};
