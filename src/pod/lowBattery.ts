/** In percent. The app updates a pod's firmware only above this level, but may still reset the pod at it. */
export const LOW_BATTERY = 20;
