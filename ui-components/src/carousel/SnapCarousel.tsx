import {
  type ReactNode,
  type Ref,
  useEffect,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { edgeStyle, pagerStyle, pageStyle, pagingProps, setInert } from '@/platform/controls/paging';
import { Scroller, type ScrollOptions } from './Scroller';

export interface CarouselItem<Item> {
  item: Item;
  index: number;
}

export interface SnapCarouselHandle {
  snapTo: (page: number, options?: ScrollOptions) => void;
}

interface SnapCarouselProps<Item> {
  ref?: Ref<SnapCarouselHandle>;
  data: readonly Item[];
  renderItem: (info: CarouselItem<Item>) => ReactNode;
  itemWidth: number;
  /** If this is wider than an item, the neighbouring items are partly visible at the edges. */
  viewWidth?: number;
  firstItem?: number;
  /** The user can't go beyond this page. Later pages are not rendered yet. */
  lastPage?: number;
  inactiveOpacity?: number;
  scrollEnabled?: boolean;
  bounces?: boolean;
  /** Pass this to move something else along with the pages. */
  scroller?: Scroller;
  /** Called when a new page has come to rest, or a different page than `snapTo` was called with. */
  onSettle?: (page: number) => void;
}

const pageAt = (position: number, width: number, last: number) =>
  Math.max(0, Math.min(last, Math.round(position / width)));

/** A row of pages that the user can swipe. It always comes to rest on one of them. */
export const SnapCarousel = <Item,>({
  ref,
  data,
  renderItem,
  itemWidth,
  viewWidth = itemWidth,
  firstItem = 0,
  lastPage = Number.POSITIVE_INFINITY,
  inactiveOpacity = 1,
  scrollEnabled = true,
  bounces = true,
  scroller: givenScroller,
  onSettle,
}: SnapCarouselProps<Item>) => {
  const maxPage = Math.min(lastPage, data.length - 1);
  const [scroller] = useState(() => givenScroller ?? new Scroller('x', firstItem * itemWidth));
  const [settledPage, setSettledPage] = useState(firstItem);
  /** The page that the parent component believes to be shown. */
  const expectedPage = useRef(firstItem);
  const laidOutWidth = useRef(itemWidth);

  const snapTo = (page: number, options?: ScrollOptions) => scroller.scrollTo(page * itemWidth, options);
  const turnBy = (pages: number) => {
    const page = Math.round(scroller.target / itemWidth) + pages;
    snapTo(Math.max(0, Math.min(maxPage, page)));
  };
  const settle = () => {
    const page = pageAt(scroller.position, itemWidth, maxPage);
    // The user may have stopped a `snapTo` at the old page. The parent component has to know that, too.
    if (page === settledPage && page === expectedPage.current) return;
    expectedPage.current = page;
    setSettledPage(page);
    onSettle?.(page);
  };
  /** When a phone is unfolded, the pages get wider but the offset stays, so this scrolls back to the same page. */
  const keepPage = () => {
    if (itemWidth === laidOutWidth.current) return;
    laidOutWidth.current = itemWidth;
    snapTo(settledPage, { animated: false });
  };

  useImperativeHandle(ref, () => ({
    snapTo: (page, options) => {
      expectedPage.current = page;
      snapTo(page, options);
    },
  }));
  useEffect(() => scroller.listen({ onRest: settle }));
  // Browsers ignore `contentOffset`, so the first page has to be scrolled to.
  useLayoutEffect(() => {
    if (scroller.position !== 0) scroller.scrollTo(scroller.position, { animated: false });
  }, [scroller]);

  const sidePadding = (viewWidth - itemWidth) / 2;
  const paging = pagingProps(
    { turnBy, hold: () => scroller.hold('mouse'), release: () => scroller.release('mouse') },
    scrollEnabled,
    sidePadding > 0 ? itemWidth : undefined,
  );

  return (
    <View style={[styles.frame, { width: viewWidth }]}>
      <Animated.ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        scrollEnabled={scrollEnabled}
        bounces={bounces}
        contentOffset={{ x: firstItem * itemWidth, y: 0 }}
        onContentSizeChange={keepPage}
        {...paging}
        {...scroller.handlers}
        contentContainerStyle={{ paddingHorizontal: sidePadding }}
        style={[styles.pager, edgeStyle(sidePadding), { width: viewWidth }]}
      >
        {data.slice(0, maxPage + 1).map((item, index) => (
          <Page
            // biome-ignore lint/suspicious/noArrayIndexKey: a page is identified by its position.
            key={index}
            width={itemWidth}
            isShown={index === settledPage}
            opacity={scroller.offset.interpolate({
              inputRange: [index - 1, index, index + 1].map((page) => page * itemWidth),
              outputRange: [inactiveOpacity, 1, inactiveOpacity],
              extrapolate: 'clamp',
            })}
          >
            {renderItem({ item, index })}
          </Page>
        ))}
      </Animated.ScrollView>
    </View>
  );
};

interface PageProps {
  width: number;
  isShown: boolean;
  opacity: Animated.AnimatedInterpolation<number>;
  children: ReactNode;
}

const Page = ({ width, isShown, opacity, children }: PageProps) => {
  const view = useRef<View>(null);
  useLayoutEffect(() => setInert(view.current, !isShown), [isShown]);
  return (
    <Animated.View ref={view} aria-hidden={!isShown} style={[styles.page, { width, opacity }]}>
      {children}
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  frame: { flexGrow: 1, flexShrink: 1, alignItems: 'center', overflow: 'hidden' },
  pager: pagerStyle,
  page: pageStyle,
});
