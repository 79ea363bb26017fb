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
 * Turns a heavy `fontWeight` into the family name of the bold font file. No weight may stand beside a family:
 * Android would then use the system's font, and a browser would thicken the letters.
 */
export const withFontFile = ({ fontWeight, ...style }: TextStyle): TextStyle =>
  HEAVY_WEIGHTS.has(fontWeight) ? { ...style, fontFamily: 'MarkPro-Bold' } : style;
