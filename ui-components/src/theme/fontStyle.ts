import type { TextStyle } from 'react-native';

const HEAVY_WEIGHTS = new Set<TextStyle['fontWeight']>([
  'bold',
  '600',
  '700',
  '800',
  '900',
  600,
  700,
  800,
  900,
]);

/**
 * Replaces a heavy `fontWeight` with the family name of the bold font file. A style must not have both a weight and
 * a family: Android would use the system's font, and a browser would thicken the letters.
 */
export const withFontFile = ({ fontWeight, ...style }: TextStyle): TextStyle =>
  HEAVY_WEIGHTS.has(fontWeight) ? { ...style, fontFamily: 'MarkPro-Bold' } : style;
