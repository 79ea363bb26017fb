/** The pods that a view can show in its picture. */
export const DeviceComponentType = {
  /** The user has not begun to pair a pod. */
  NONE: 0,
  /** The earlier brand's tracker. */
  STRIVON: 1,
  /** The own-brand pod. */
  RUNVIK: 2,
  /** Both, side by side, before a pod is paired. */
  RUNVIK_STRIVON: 3,
} as const;
export type DeviceComponentType = (typeof DeviceComponentType)[keyof typeof DeviceComponentType];
