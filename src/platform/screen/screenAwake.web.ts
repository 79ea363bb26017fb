/** A browser's window is no phone that sleeps in a pocket. */
export const allowScreenToSleep = async (_isAllowed: boolean, _reason?: string) => {};
