import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import { SnapCarousel } from 'ui-components/carousel/SnapCarousel';
import { useScreenSize } from '@/platform/screen/screenSize';
import type { ContentHubArticleRecord } from './readContent';

/** The card's distance from the screen's edge, the same as that of the section's title above it. */
const EDGE = scaleModerate(20);
const GAP = 10;

interface CardCarouselProps {
  articles: readonly ContentHubArticleRecord[];
  renderCard: (article: ContentHubArticleRecord) => ReactNode;
}

/** A row of cards to swipe through. The edge of the next card is visible. */
export const CardCarousel = ({ articles, renderCard }: CardCarouselProps) => {
  const { width } = useScreenSize();
  return (
    <SnapCarousel
      data={articles}
      renderItem={({ item }) => <View style={styles.card}>{renderCard(item)}</View>}
      itemWidth={width - 2 * (EDGE - GAP / 2)}
      viewWidth={width}
    />
  );
};

const styles = StyleSheet.create({ card: { marginHorizontal: GAP / 2 } });
