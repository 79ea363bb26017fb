import type { Picture } from '@/platform/files/Picture';

let next: Picture | null = null;

/** What the player of a test picks next; null when they leave without one. */
export const pickNext = (picture: Picture | null) => {
  next = picture;
};

export const takePicture = async () => next;

export const choosePicture = async () => next;

export const pendingPicture = async () => next;
