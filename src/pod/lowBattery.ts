/** In percent. A pod needs at least this level for a factory reset, and more than this for a firmware update. */
export const LOW_BATTERY = 20;
