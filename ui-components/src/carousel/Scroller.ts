import { Animated, type NativeScrollEvent, type NativeSyntheticEvent, type ScrollView } from 'react-native';
import '@/platform/controls/keepTouchesOfRemovedViews';
import { isWeb } from '@/platform/device/os';

export type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

type Hold = 'drag' | 'touch' | 'mouse';

interface ScrollListeners {
  onScroll?: (event: ScrollEvent) => void;
  /** Called when the user touches or starts to drag the content. */
  onHold?: () => void;
  /** Called when the user lifts the finger. The content may still be moving. Browsers never call this. */
  onLift?: () => void;
  /** Called when the content has come to rest. `isAtTarget` is true if `scrollTo` sent it there. */
  onRest?: (isAtTarget: boolean) => void;
}

export interface ScrollOptions {
  /** If this is false, the content jumps to the new offset. */
  animated?: boolean;
}

/** Browsers don't report the end of scrolling. A pause of this length in the scroll events counts as the end. */
const PAUSE_MS = 100;

/** Controls one scroll view. It knows the offset, moves the content and notices when it comes to rest. */
export class Scroller {
  /** The offset to use in animations. A phone updates it without running JavaScript. */
  readonly offset: Animated.Value;
  readonly handlers;
  position: number;
  /** The offset to which `scrollTo` is moving the content, or else the one at which it last came to rest. */
  target: number;

  private view: ScrollView | null = null;
  private listeners: ScrollListeners = {};
  /** What holds the content in its place at the moment. */
  private readonly holds = new Set<Hold>();
  private hasMoved = false;
  /** Counts touches and scroll events, so that a wait for a pause notices any new event. */
  private eventCount = 0;

  constructor(
    private readonly axis: 'x' | 'y',
    start = 0,
  ) {
    this.position = start;
    this.target = start;
    this.offset = new Animated.Value(start);
    this.handlers = {
      ref: this.attach,
      scrollEventThrottle: 1,
      onScroll: Animated.event([{ nativeEvent: { contentOffset: { [axis]: this.offset } } }], {
        useNativeDriver: !isWeb(),
        listener: this.handleScroll,
      }),
      onScrollBeginDrag: () => this.hold('drag'),
      onScrollEndDrag: () => {
        // The finger that dragged has left the screen, even if the phone doesn't report the end of its touch as well.
        this.holds.delete('touch');
        this.release('drag');
        this.listeners.onLift?.();
      },
      onTouchStart: () => this.hold('touch'),
      onTouchEnd: () => this.release('touch'),
      onTouchCancel: () => this.release('touch'),
    };
  }

  listen(listeners: ScrollListeners) {
    this.listeners = listeners;
  }

  scrollTo(position: number, { animated = true }: ScrollOptions = {}) {
    this.target = position;
    this.view?.scrollTo({ [this.axis]: position, animated });
  }

  /** Scrolls without setting `target`, as a finger does, so that the content may then snap into place. */
  moveBy(distance: number) {
    this.view?.scrollTo({ [this.axis]: this.position + distance, animated: false });
  }

  get isHeld() {
    return this.holds.size > 0;
  }

  hold(by: Hold) {
    this.holds.add(by);
    this.eventCount += 1;
    this.listeners.onHold?.();
  }

  release(by: Hold) {
    this.holds.delete(by);
    this.awaitPause();
  }

  private readonly attach = (view: ScrollView | null) => {
    this.view = view;
    this.eventCount += 1;
  };

  private readonly handleScroll = (event: ScrollEvent) => {
    const position = event.nativeEvent.contentOffset[this.axis];
    if (position !== this.position) {
      this.position = position;
      this.hasMoved = true;
      this.awaitPause();
    }
    this.listeners.onScroll?.(event);
  };

  private awaitPause() {
    this.eventCount += 1;
    if (!this.hasMoved || this.isHeld) return;
    const { eventCount } = this;
    // A busy device may deliver scroll events late, so this also waits for those of the next frame.
    const checkPause = () =>
      requestAnimationFrame(() => {
        if (eventCount === this.eventCount) this.handleRest();
      });
    setTimeout(checkPause, PAUSE_MS);
  }

  private handleRest() {
    const isAtTarget = Math.abs(this.position - this.target) < 1;
    this.hasMoved = false;
    this.target = this.position;
    this.listeners.onRest?.(isAtTarget);
  }
}
