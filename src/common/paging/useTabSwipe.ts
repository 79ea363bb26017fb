import { useRef, useState } from 'react';
import type { GestureResponderEvent } from 'react-native';
import { DragFinger, type Travel } from 'ui-components/layers/DragFinger';
import { isIOS } from '@/platform/device/os';
import type { SwiperTabsHandle } from './SwiperTabs';

/** How far the finger must move sideways before the touch counts as a swipe, in points. */
const threshold = () => (isIOS() ? 30 : 5);

/** During vertical scrolling, the finger also moves a little to the side. */
const isSideways = ({ dx, dy }: Travel) => Math.abs(dx) > threshold() && Math.abs(dx) > Math.abs(dy);

/**
 * Lets the user change the tab by a swipe over its page. Put `handlers` on the view around the page. The page must
 * not scroll while `isSwiping` is true.
 */
export const useTabSwipe = () => {
  const tabs = useRef<SwiperTabsHandle>(null);
  const [finger] = useState(() => new DragFinger());
  const wasSideways = useRef(false);
  const [isSwiping, setIsSwiping] = useState(false);

  const end = (event: GestureResponderEvent, travel: { dx: number }) => {
    tabs.current?.handlePanResponderEnd(event, travel);
    setIsSwiping(false);
  };

  const handlers = {
    onStartShouldSetResponderCapture: (event: GestureResponderEvent) => {
      finger.touch(event);
      wasSideways.current = false;
      return false;
    },
    onMoveShouldSetResponderCapture: (event: GestureResponderEvent) => {
      const isSidewaysNow = finger.detectDrag(event, isSideways);
      // A browser may deliver a last move of the previous touch, so a single move is not enough.
      const isSwipe = isSidewaysNow && wasSideways.current;
      wasSideways.current = isSidewaysNow;
      return isSwipe;
    },
    onResponderGrant: () => setIsSwiping(true),
    onResponderMove: (event: GestureResponderEvent) =>
      tabs.current?.handlePanResponderMove(event, finger.follow(event)),
    onResponderRelease: (event: GestureResponderEvent) => end(event, finger.follow(event)),
    onResponderTerminate: (event: GestureResponderEvent) => end(event, { dx: 0 }),
  };

  return {
    handlers,
    isSwiping,
    setTabs: (handle: SwiperTabsHandle) => {
      tabs.current = handle;
    },
  };
};
