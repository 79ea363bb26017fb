import { screenSize } from '@/platform/screen/screenSize';

/** Lengths in styles are written for a phone of this size. */
const REFERENCE = { width: 350, height: 680 };

const { width, height } = screenSize();
const widthRatio = Math.min(width, height) / REFERENCE.width;
const heightRatio = Math.max(width, height) / REFERENCE.height;

export const scaleByWidth = (size: number) => size * widthRatio;

export const scaleByHeight = (size: number) => size * heightRatio;

/** Moves the size only part of the way towards its width-scaled value: 0 not at all, 1 all the way. */
export const scaleModerate = (size: number, factor = 0.5) => size + (scaleByWidth(size) - size) * factor;
