import {
  type ReactNode,
  type Ref,
  use,
  useDeferredValue,
  useEffect,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
  useSyncExternalStore,
} from 'react';
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { VisibilityContext } from '@/common/screens/VisibilityContext';
import { pagerStyle, pageStyle, pagingProps, setInert } from '@/platform/controls/paging';
import { PageStrip, stripLength, stripStart } from './PageStrip';

export interface EndlessPagerHandle {
  /** Goes to a page without calling `onTurn`, so that two pagers can move each other without a loop. */
  goTo: (page: number, isAnimated?: boolean) => void;
}

interface EndlessPagerProps {
  ref?: Ref<EndlessPagerHandle>;
  width: number;
  /** The page shown at first. Pages are whole numbers, also negative ones, and there is no first or last page. */
  initialPage: number;
  renderPage: (page: number) => ReactNode;
  /** Called when the user has turned a page: once they have let go and the new page has passed the middle. */
  onTurn?: (page: number) => void;
  /** True while the pager is hidden. It then renders only the current page, with low priority. */
  isHidden?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** The number of pages on each side, most of them empty. Browsers snap only to pages that exist. */
const PAGES_PER_SIDE = 8;

const pagesAround = (page: number, perSide: number) =>
  Array.from({ length: 2 * perSide + 1 }, (_, index) => page - perSide + index);

/** A pager without a first or last page, for days, weeks and months. */
export const EndlessPager = ({
  ref,
  width,
  initialPage,
  renderPage,
  onTurn,
  isHidden = false,
  style,
  testID,
}: EndlessPagerProps) => {
  const [strip] = useState(() => new PageStrip(width, initialPage));
  const state = useSyncExternalStore(strip.listen, strip.getState);
  // Only the current page of a visible pager is rendered at once. React renders everything that depends on these
  // deferred values later, with low priority: the empty pages, the neighbours, and the page of a hidden pager.
  const pagesPerSide = useDeferredValue(PAGES_PER_SIDE, 0);
  const deferredPage = useDeferredValue<number | null>(state.page, null);
  const neighboursPerSide = useDeferredValue(isHidden ? 0 : 1, 0);
  const isRendered = (page: number) => {
    const isRenderedAtOnce = page === state.page && !isHidden;
    const isRenderedLater = deferredPage !== null && Math.abs(page - deferredPage) <= neighboursPerSide;
    return isRenderedAtOnce || isRenderedLater;
  };

  useImperativeHandle(ref, () => ({
    goTo: (page, isAnimated = true) => strip.goTo(page, isAnimated),
  }));
  useEffect(() => strip.listenToTurns(onTurn));
  useLayoutEffect(() => strip.resize(width), [strip, width]);
  // biome-ignore lint/correctness/useExhaustiveDependencies(state): must run after each change of page.
  useLayoutEffect(() => strip.settle(), [strip, state]);

  const browserProps = pagingProps({
    turnBy: (pages) => strip.turnBy(pages),
    hold: () => strip.scroller.hold('mouse'),
    release: () => strip.scroller.release('mouse'),
  });

  return (
    <Animated.ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      contentOffset={{ x: stripStart(width), y: 0 }}
      contentContainerStyle={{ width: stripLength(width) }}
      {...browserProps}
      {...strip.scroller.handlers}
      onLayout={({ nativeEvent }) => strip.layOut(nativeEvent.layout)}
      style={[styles.pager, { width }, style]}
      testID={testID}
    >
      {pagesAround(state.page, pagesPerSide).map((page) => (
        <Page
          key={page}
          page={page}
          width={width}
          offset={(page - state.origin) * width}
          isShown={page === state.page}
          renderPage={isRendered(page) ? renderPage : undefined}
        />
      ))}
    </Animated.ScrollView>
  );
};

interface PageProps {
  page: number;
  width: number;
  offset: number;
  isShown: boolean;
  /** Undefined for an empty page. */
  renderPage: EndlessPagerProps['renderPage'] | undefined;
}

const Page = ({ page, width, offset, isShown, renderPage }: PageProps) => {
  const view = useRef<View>(null);
  // Only the shown page reads the context, so that the others don't re-render when another scene opens.
  const isVisible = isShown && use(VisibilityContext);
  useLayoutEffect(() => setInert(view.current, !isShown), [isShown]);
  return (
    <View ref={view} aria-hidden={!isShown} style={[styles.page, { width, left: offset }]}>
      <VisibilityContext value={isVisible}>{renderPage?.(page)}</VisibilityContext>
    </View>
  );
};

const styles = StyleSheet.create({
  pager: pagerStyle,
  page: { ...pageStyle, position: 'absolute', top: 0, bottom: 0 },
});
