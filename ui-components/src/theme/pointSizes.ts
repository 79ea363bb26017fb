import { scaleModerate } from './scale';

/** On larger screens, text grows much less than the screen does. */
export const responsivePixelSize = (size: number) => scaleModerate(size, 0.3);

export const ptPoint5 = responsivePixelSize(0.5);
export const ptPoint9 = responsivePixelSize(0.9);
export const pt6 = responsivePixelSize(6);
export const pt7 = responsivePixelSize(7);
export const pt10 = responsivePixelSize(10);
export const pt11 = responsivePixelSize(11);
export const pt12 = responsivePixelSize(12);
export const pt14 = responsivePixelSize(14);
export const pt16 = responsivePixelSize(16);
export const pt18 = responsivePixelSize(18);
export const pt20 = responsivePixelSize(20);
export const pt24 = responsivePixelSize(24);
export const pt28 = responsivePixelSize(28);
export const pt32 = responsivePixelSize(32);
export const pt36 = responsivePixelSize(36);
export const pt44 = responsivePixelSize(44);
export const pt48 = responsivePixelSize(48);
export const pt72 = responsivePixelSize(72);
