/** Percent. At this level a pod may still be reset, but its firmware is updated only above it. */
export const LOW_BATTERY = 20;
