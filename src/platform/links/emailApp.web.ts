/** A browser can't open a mail app's inbox. */
export const openEmailApp = async () => false;
