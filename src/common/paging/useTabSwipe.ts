import { useRef, useState } from 'react';
import type { GestureResponderEvent } from 'react-native';
import { isIOS } from '@/platform/device/os';
import type { SwiperTabsHandle } from './SwiperTabs';

const threshold = () => (isIOS() ? 30 : 5);

/**
 * Lets a swipe over a page change its tab. `handlers` belong to the view around the page, which must not scroll
 * while `isSwiping`.
 */
export const useTabSwipe = () => {
  const tabs = useRef<SwiperTabsHandle>(null);
  const start = useRef({ x: 0, y: 0, isSideways: false });
  const [isSwiping, setIsSwiping] = useState(false);

  const travel = ({ nativeEvent }: GestureResponderEvent) => ({
    dx: nativeEvent.pageX - start.current.x,
    dy: nativeEvent.pageY - start.current.y,
  });
  const end = (event: GestureResponderEvent) => {
    tabs.current?.handlePanResponderEnd(event, travel(event));
    setIsSwiping(false);
  };

  const handlers = {
    onStartShouldSetResponderCapture: ({ nativeEvent }: GestureResponderEvent) => {
      start.current = { x: nativeEvent.pageX, y: nativeEvent.pageY, isSideways: false };
      return false;
    },
    onMoveShouldSetResponderCapture: (event: GestureResponderEvent) => {
      const { dx, dy } = travel(event);
      // Vertical scrolling also moves a little to the side.
      const isSideways = Math.abs(dx) > threshold() && Math.abs(dx) > Math.abs(dy);
      // A browser may deliver a last move of the previous touch, so a single move is not enough.
      const isSwipe = isSideways && start.current.isSideways;
      start.current.isSideways = isSideways;
      return isSwipe;
    },
    onResponderGrant: () => setIsSwiping(true),
    onResponderMove: (event: GestureResponderEvent) =>
      tabs.current?.handlePanResponderMove(event, travel(event)),
    onResponderRelease: end,
    onResponderTerminate: end,
  };

  return {
    handlers,
    isSwiping,
    takeTabs: (handle: SwiperTabsHandle) => {
      tabs.current = handle;
    },
  };
};
