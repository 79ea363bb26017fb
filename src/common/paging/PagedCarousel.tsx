import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import { PageDots } from 'ui-components/carousel/PageDots';
import {
  type CarouselItem,
  SnapCarousel,
  type SnapCarouselHandle,
} from 'ui-components/carousel/SnapCarousel';
import { useScreenSize } from '@/platform/screen/screenSize';

export interface PagedCarouselHandle {
  snapToNext: () => void;
}

interface PagedCarouselProps<Item> {
  ref?: Ref<PagedCarouselHandle>;
  data: readonly Item[];
  renderItem: (info: CarouselItem<Item>) => ReactNode;
  /** By default, this is the width of the screen. */
  cardWidth?: number;
  /** Puts the dots below the slides instead of on top of them. */
  paginateBelow?: boolean;
  paginationBottom?: number;
  /** The user can't go beyond this page, though there is a dot for every page. */
  lastPage?: number;
  pagerTappableDots?: boolean;
  inactiveSlideOpacity?: number;
  bounces?: boolean;
  onSnapToItem?: (index: number) => void;
}

const PagedCarousel = <Item,>({
  ref,
  data,
  renderItem,
  cardWidth,
  paginateBelow = false,
  paginationBottom = 0,
  lastPage = Number.POSITIVE_INFINITY,
  pagerTappableDots = true,
  inactiveSlideOpacity = 0.1,
  bounces,
  onSnapToItem,
}: PagedCarouselProps<Item>) => {
  const maxPage = Math.min(lastPage, data.length - 1);
  const screen = useScreenSize();
  const carousel = useRef<SnapCarouselHandle>(null);
  const [page, setPage] = useState(0);

  const snapTo = (index: number) => carousel.current?.snapTo(Math.min(index, maxPage));
  useImperativeHandle(ref, () => ({ snapToNext: () => snapTo(page + 1) }));

  const settle = (index: number) => {
    setPage(index);
    onSnapToItem?.(index);
  };

  const dots = (
    <View style={[styles.dots, { bottom: scaleModerate(paginationBottom) }]}>
      <PageDots
        count={data.length}
        page={page}
        size={scaleModerate(6)}
        activeWidth={scaleModerate(20)}
        onPress={pagerTappableDots ? snapTo : undefined}
      />
    </View>
  );

  return (
    <View style={styles.fill}>
      <View style={styles.slides}>
        <SnapCarousel
          ref={carousel}
          data={data}
          renderItem={renderItem}
          itemWidth={cardWidth ?? screen.width}
          inactiveOpacity={inactiveSlideOpacity}
          lastPage={maxPage}
          bounces={bounces}
          onSettle={settle}
        />
        {!paginateBelow && dots}
      </View>
      {paginateBelow && <View style={styles.below}>{dots}</View>}
    </View>
  );
};

export default PagedCarousel;

const styles = StyleSheet.create({
  fill: { flex: 1 },
  slides: { flex: 10 },
  below: { flex: 1 },
  dots: { position: 'absolute', left: 0, right: 0 },
});
