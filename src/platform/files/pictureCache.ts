import { CryptoDigestAlgorithm, digestStringAsync } from 'expo-crypto';
import { Directory, File, Paths } from 'expo-file-system';
import { fileTransfer } from './fileTransfer';
import { fileAt } from './rawFile';

/** The address of a picture's copy on the phone, which is fetched at its first use and stays until the system needs the room. */
export const cachedPicture = async (address: string) => {
  // Many pictures have the same name on different pages.
  const name = await digestStringAsync(CryptoDigestAlgorithm.SHA256, address);
  const folder = new Directory(Paths.cache, 'pictures');
  const file = new File(folder, `${name}.jpg`);
  if (!file.exists) {
    const fetched = fileAt(await fileTransfer.download({ url: address, extension: 'jpg', headers: {} }));
    folder.create({ intermediates: true, idempotent: true });
    // Two cards may have asked for the same picture at the same time.
    await fetched.move(file, { overwrite: true });
  }
  return file.uri;
};
