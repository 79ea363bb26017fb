export interface Picture {
  uri: string;
  /** In bytes. */
  size: number;
}

/** Avatars and badges are squares of this many pixels. */
export const PICTURE_SIDE = 514;

export const centreSquare = (width: number, height: number) => {
  const side = Math.min(width, height);
  return { x: Math.floor((width - side) / 2), y: Math.floor((height - side) / 2), side };
};
