import { CryptoDigestAlgorithm, digestStringAsync } from 'expo-crypto';
import { Directory, File, Paths } from 'expo-file-system';
import { fileTransfer } from './fileTransfer';
import { fileAt } from './rawFile';

/**
 * Resolves to the address of a picture's copy on the phone. The picture is downloaded at its first use, and kept
 * until the system clears the cache.
 */
export const cachedPicture = async (address: string) => {
  // Pictures from different addresses often have the same file name, so the whole address is hashed.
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
