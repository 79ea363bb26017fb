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
 * Each typeface file has a family name of its own. A weight beside it would make Android leave the family
 * for the system's and a browser thicken the letters, so that it chooses the file instead.
 */
export const withFontFile = ({ fontWeight, ...style }: TextStyle): TextStyle =>
  HEAVY_WEIGHTS.has(fontWeight) ? { ...style, fontFamily: 'MarkPro-Bold' } : style;
