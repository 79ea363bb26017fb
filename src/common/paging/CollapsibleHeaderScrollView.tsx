import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { scaleByHeight } from 'ui-components';
import { type ScrollEvent, Scroller } from 'ui-components/carousel/Scroller';
import { useVerticalDrag } from 'ui-components/layers/useVerticalDrag';
import { keyboardDismissMode } from '@/common/components/KeyboardAwareContainer';
import { AppEventBus } from '@/core/events/AppEventBus';
import { isIOS } from '@/platform/device/os';
import { headerSnapOffset } from './headerSnapOffset';
import { usePassedHandle } from './usePassedHandle';

export interface CollapsibleHeaderHandle {
  scrollToY: (offset: number, animated?: boolean) => void;
  /**
   * Collapses the header and scrolls to the start of the content. "Open" means the content here: with `onlyIfOpened`,
   * which is the default, nothing happens unless the header has collapsed already.
   */
  scrollToOpenValue: (animated?: boolean, onlyIfOpened?: boolean) => void;
}

interface CollapsibleHeaderScrollViewProps {
  expandedHeader: () => ReactNode;
  minimizedHeader?: () => ReactNode;
  body: () => ReactNode;
  maxHeaderHeight?: number;
  minHeaderHeight?: number;
  /** Moves the small bar by the scroll offset. Without this, the bar moves together with the header. */
  provideMinimizeTransform?: (
    offset: Animated.Value,
    headerTravel: number,
    barOffset: number,
  ) => Animated.WithAnimatedObject<ViewStyle>['transform'];
  minimizedStyle?: StyleProp<ViewStyle>;
  snapOnScrollEnd?: boolean;
  scrollEnabled?: boolean;
  /** The id of an app event that collapses the header, so that more of the body is in view. */
  expandEventId?: string;
  /** Lets a drag on the header scroll the content. */
  headerScrollable?: boolean;
  onRef?: (view: CollapsibleHeaderHandle) => void;
  onScroll?: (event: ScrollEvent) => void;
}

const DRAG_THRESHOLD = 50;

interface HeaderSnapOptions {
  /** The distance that the header moves until it has collapsed. */
  travel: number;
  snapOnScrollEnd: boolean;
  onScroll?: (event: ScrollEvent) => void;
}

/**
 * Makes the header rest only fully expanded or collapsed. Returns handlers that let a drag on it scroll the content.
 */
const useHeaderSnap = (scroller: Scroller, { travel, snapOnScrollEnd, onScroll }: HeaderSnapOptions) => {
  /** True if the content last moved up, which collapses the header. */
  const isCollapsing = useRef(false);
  const lastOffset = useRef(0);
  /** A drag on the header, and the distance of the finger from its start when it last moved. */
  const drag = useRef({ isActive: false, distance: 0 });

  const snap = () => {
    const snapOffset = headerSnapOffset(lastOffset.current, travel, isCollapsing.current);
    if (snapOffset !== undefined) scroller.scrollTo(snapOffset);
  };

  const handleScroll = (event: ScrollEvent) => {
    const { y } = event.nativeEvent.contentOffset;
    // During a drag on the header, the finger decides both. The content only follows, so its events come late.
    if (!drag.current.isActive) {
      if (y !== lastOffset.current) isCollapsing.current = y > lastOffset.current;
      lastOffset.current = y;
    }
    onScroll?.(event);
  };

  useEffect(() =>
    scroller.listen({
      onScroll: handleScroll,
      onLift: () => snapOnScrollEnd && snap(),
      // The content may move on after the finger has left it, and browsers report only the end of the movement.
      onRest: (isAtTarget) => snapOnScrollEnd && !isAtTarget && snap(),
    }),
  );

  const endDrag = () => {
    drag.current = { isActive: false, distance: 0 };
    scroller.release('drag');
    requestAnimationFrame(snap);
  };
  return useVerticalDrag({
    threshold: DRAG_THRESHOLD,
    onMove: (distance) => {
      scroller.hold('drag');
      const step = distance - drag.current.distance;
      isCollapsing.current = step < 0;
      lastOffset.current -= step;
      drag.current = { isActive: true, distance };
      scroller.scrollTo(lastOffset.current, { animated: false });
    },
    onEnd: endDrag,
    onCancel: endDrag,
  });
};

/**
 * A scroll view under a tall header. As the content moves up, the header shrinks to its lower edge and a small bar.
 */
const CollapsibleHeaderScrollView = ({
  expandedHeader,
  minimizedHeader,
  body,
  maxHeaderHeight = scaleByHeight(270),
  minHeaderHeight = scaleByHeight(isIOS() ? 85 : 95),
  provideMinimizeTransform,
  minimizedStyle,
  snapOnScrollEnd = true,
  scrollEnabled = true,
  expandEventId,
  headerScrollable = false,
  onRef,
  onScroll,
}: CollapsibleHeaderScrollViewProps) => {
  const [scroller] = useState(() => new Scroller('y'));
  const [height, setHeight] = useState(0);
  const travel = Math.max(0, Math.ceil(maxHeaderHeight - minHeaderHeight));
  const headerDrag = useHeaderSnap(scroller, { travel, snapOnScrollEnd, onScroll });

  usePassedHandle(onRef, {
    scrollToY: (offset, animated) => scroller.scrollTo(offset, { animated }),
    scrollToOpenValue: (animated = true, onlyIfOpened = true) => {
      // `target` is where the content is scrolling to: a header that has begun to collapse counts as collapsed.
      const isCollapsed = Math.ceil(scroller.target) >= travel;
      if (!onlyIfOpened || isCollapsed) scroller.scrollTo(travel, { animated });
    },
  });

  const collapseHeader = useEffectEvent(() => scroller.scrollTo(travel));
  useEffect(() => {
    if (!expandEventId) return;
    const listener = AppEventBus.listen(expandEventId, () => collapseHeader());
    return () => AppEventBus.removeListener(expandEventId, listener);
  }, [expandEventId]);

  /** A browser scrolls only what lies under the mouse, so the header must pass the wheel on to the content. */
  const mouseWheel = {
    onWheel: ({ nativeEvent }: { nativeEvent: { deltaY: number } }) => {
      if (scrollEnabled) scroller.moveBy(nativeEvent.deltaY);
    },
  };

  const headerMovement = {
    translateY: scroller.offset.interpolate({
      inputRange: [0, travel],
      outputRange: [0, -travel],
      extrapolate: 'clamp',
    }),
  };
  const barTransform = provideMinimizeTransform?.(scroller.offset, travel, BAR_OFFSET) ?? [headerMovement];

  return (
    <View
      style={styles.view}
      onLayout={({ nativeEvent }) => setHeight((known) => known || nativeEvent.layout.height)}
    >
      <Animated.View
        style={[styles.header, { height: maxHeaderHeight, transform: [headerMovement] }]}
        {...mouseWheel}
        {...(headerScrollable && headerDrag)}
      >
        {expandedHeader()}
      </Animated.View>
      <Animated.ScrollView
        bounces={false}
        scrollEnabled={scrollEnabled}
        keyboardDismissMode={keyboardDismissMode}
        keyboardShouldPersistTaps="handled"
        {...scroller.handlers}
      >
        {/* The content is tall enough to collapse the header, even if there is little in it. */}
        <View style={{ paddingTop: maxHeaderHeight, minHeight: height > 0 ? height + travel : 0 }}>
          {body()}
        </View>
      </Animated.ScrollView>
      {minimizedHeader && (
        <Animated.View style={[styles.bar, minimizedStyle, { transform: barTransform }]}>
          {minimizedHeader()}
        </Animated.View>
      )}
    </View>
  );
};

export default CollapsibleHeaderScrollView;

const BAR_OFFSET = scaleByHeight(isIOS() ? 26 : 38);

const styles = StyleSheet.create({
  view: { flex: 1, overflow: 'hidden' },
  // `zIndex` puts the header over the content although it comes first, so that a screen reader reads it first. In a
  // browser, selecting text would end a drag.
  header: {
    zIndex: 1,
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    overflow: 'hidden',
    userSelect: 'none',
  },
  bar: {
    zIndex: 1,
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    alignItems: 'center',
    marginTop: scaleByHeight(isIOS() ? 28 : 38),
    pointerEvents: 'box-none',
  },
});
