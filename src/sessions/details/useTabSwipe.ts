import { useRef, useState } from 'react';
import type { GestureResponderEvent } from 'react-native';
import type { SwiperTabsHandle } from '@/common/paging/SwiperTabs';
import { isIOS } from '@/platform/device/os';

const threshold = () => (isIOS() ? 30 : 5);

/**
 * Lets a swipe over a page change its tab. `handlers` belong to the view around the page, which must not scroll
 * while `isSwiping`.
 */
export const useTabSwipe = () => {
  const tabs = useRef<SwiperTabsHandle>(null);
  const start = useRef({ x: 0, y: 0 });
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
      start.current = { x: nativeEvent.pageX, y: nativeEvent.pageY };
      return false;
    },
    onMoveShouldSetResponderCapture: (event: GestureResponderEvent) => {
      const { dx, dy } = travel(event);
      // A thumb that scrolls also drifts a little to the side.
      return Math.abs(dx) > threshold() && Math.abs(dx) > Math.abs(dy);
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
    showTab: (title: string) => tabs.current?.selectTabByTitle(title),
  };
};
