import type { Picture } from '@/platform/files/Picture';

let next: Picture | null = null;

/** Sets the picture that the player picks next; null if they leave without one. */
export const setNextPicture = (picture: Picture | null) => {
  next = picture;
};

export const takePicture = async () => next;

export const choosePicture = async () => next;

export const pendingPicture = async () => next;
