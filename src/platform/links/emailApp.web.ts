/** A browser knows no inbox. */
export const openEmailApp = async () => false;
