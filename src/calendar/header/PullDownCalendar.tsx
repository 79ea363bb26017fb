import { type ComponentProps, type ReactNode, use, useEffect, useLayoutEffect, useRef } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useBlockedBackButton } from '@/common/screens/useBlockedBackButton';
import { VisibilityContext } from '@/common/screens/VisibilityContext';
import appColors from '@/common/styles/appColors';
import { preventVerticalPageScroll, pullSurfaceStyle } from '@/platform/controls/dragging';
import { setInert } from '@/platform/controls/paging';
import type { usePullDown } from './usePullDown';
import { ReportTitleContext, useTitleFocus } from './useTitleFocus';

interface PullDownCalendarProps {
  pullDown: ReturnType<typeof usePullDown>;
  /** The header's height while it shows the week. `openHeight` is its height while it shows the month. */
  closedHeight: number;
  openHeight: number;
  week: ReactNode;
  month: ReactNode;
  /** Drawn on top of the week and the month. */
  corner: ReactNode;
  /** The content below the header. It moves down when the header opens. */
  children: ReactNode;
}

/** How far the header is open, from 0 to 1, when the week has faded out and the month begins to fade in. */
const CROSSFADE_POINT = 0.25;

/** A header that shows the week, and the month when it is pulled down. */
export const PullDownCalendar = ({
  pullDown: { openness, isOpen, handlers, close },
  closedHeight,
  openHeight,
  week,
  month,
  corner,
  children,
}: PullDownCalendarProps) => {
  const travel = openHeight - closedHeight;
  const header = useRef<View>(null);
  useEffect(() => preventVerticalPageScroll(header.current), []);
  useBlockedBackButton(isOpen, close);
  const reportTitle = useTitleFocus(isOpen);
  // Moves the views instead of changing their height, which would need a new layout for each frame.
  const pulledDownFrom = (from: number) => ({
    transform: [
      { translateY: openness.interpolate({ inputRange: [0, 1], outputRange: [from, from + travel] }) },
    ],
  });
  const opacity = (inputRange: number[], outputRange: number[]) =>
    openness.interpolate({ inputRange, outputRange, extrapolate: 'clamp' });

  return (
    // All parts are placed in a common parent. Otherwise, a screen's own padding, as for an iPhone's notch,
    // would move only some of them.
    <View style={styles.container}>
      <Animated.View
        ref={header}
        {...handlers}
        style={[styles.header, { height: openHeight }, pulledDownFrom(-travel)]}
      >
        <ReportTitleContext value={reportTitle}>
          <Layer isShown={isOpen} style={[styles.month, { opacity: opacity([CROSSFADE_POINT, 1], [0, 1]) }]}>
            {month}
          </Layer>
          <Layer
            isShown={!isOpen}
            style={[styles.week, { height: closedHeight, opacity: opacity([0, CROSSFADE_POINT], [1, 0]) }]}
          >
            {week}
          </Layer>
        </ReportTitleContext>
      </Animated.View>
      {corner}
      <Layer isShown={!isOpen} style={[StyleSheet.absoluteFill, { top: closedHeight }, pulledDownFrom(0)]}>
        {children}
      </Layer>
    </View>
  );
};

interface LayerProps {
  isShown: boolean;
  style: ComponentProps<typeof Animated.View>['style'];
  children: ReactNode;
}

/**
 * The week, the month or the content below them. While it is hidden, it can be neither pressed nor focused.
 */
const Layer = ({ isShown, style, children }: LayerProps) => {
  const view = useRef<View>(null);
  const isScreenVisible = use(VisibilityContext);
  useLayoutEffect(() => setInert(view.current, !isShown), [isShown]);
  return (
    <Animated.View ref={view} aria-hidden={!isShown} pointerEvents={isShown ? 'auto' : 'none'} style={style}>
      <VisibilityContext value={isShown && isScreenVisible}>{children}</VisibilityContext>
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  container: { flex: 1 },
  header: {
    ...pullSurfaceStyle,
    // The header comes first in the tree, so that screen readers read it first. `zIndex` draws it above the day.
    zIndex: 1,
    position: 'absolute',
    left: 0,
    right: 0,
    backgroundColor: appColors.PRIMARY_HALVORN_BLACK,
    borderBottomWidth: 1,
    borderColor: appColors.GREYS_GREY_1,
  },
  month: { ...StyleSheet.absoluteFill, justifyContent: 'flex-end' },
  week: { position: 'absolute', left: 0, right: 0, bottom: 0, justifyContent: 'flex-end' },
});
