/** Browsers keep the pictures that they have fetched by themselves. */
export const cachedPicture = async (address: string) => address;
