import { screenSize } from '@/platform/screen/screenSize';

/** All lengths in styles are designed for a phone of this size. */
const REFERENCE = { width: 350, height: 680 };

const { width, height } = screenSize();
const widthRatio = Math.min(width, height) / REFERENCE.width;
const heightRatio = Math.max(width, height) / REFERENCE.height;

export const scaleByWidth = (size: number) => size * widthRatio;

export const scaleByHeight = (size: number) => size * heightRatio;

/** Scales the size only partly by the screen's width: `factor` 0 keeps the size, 1 scales it fully. */
export const scaleModerate = (size: number, factor = 0.5) => size + (scaleByWidth(size) - size) * factor;
