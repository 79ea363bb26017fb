import { PixelRatio, StyleSheet } from 'react-native';
import { articleCardContainerStyle, layerStyles } from './cardStyles';
import legacyColors from './legacyColors';

export { cardBorderRadius, squadStyles } from './cardStyles';

const legacyStyles = StyleSheet.create({
  ...layerStyles,
  backgroundStyle: { backgroundColor: legacyColors.runvikBackground },
});

export default legacyStyles;

export const contentHubArticleCardStyles = StyleSheet.create({ articleCardContainerStyle });

const multiplier = PixelRatio.get() < 2 ? 1.7 : 2;

/** Converts a size of the former design to whole pixels. Unless `exact` is true, the size is also about doubled. */
export const responsivePixelSize = (size: number, exact = false) =>
  Math.round(PixelRatio.roundToNearestPixel(size * (exact ? 1 : multiplier)));

export const ptPoint9 = responsivePixelSize(0.9);
