/** A browser has its own cache for pictures. */
export const cachedPicture = async (address: string) => address;
