import { Scroller } from 'ui-components/carousel/Scroller';

/** The number of pages on each side of the page around which the strip was laid out. */
const PAGES_PER_SIDE = 500;
/** If the strip rests farther from its middle than this, it is laid out again before the user can reach its end. */
const MAX_REST_DISTANCE = 250;

/** The offset of the page in the middle of the strip, and the length of the whole strip. */
export const stripStart = (width: number) => PAGES_PER_SIDE * width;
export const stripLength = (width: number) => (2 * PAGES_PER_SIDE + 1) * width;

export interface StripState {
  page: number;
  /** The page at the start of the strip. All other pages have fixed positions after it. */
  origin: number;
}

const isWithin = (distance: number, { page, origin }: StripState) =>
  Math.abs(page - origin - PAGES_PER_SIDE) <= distance;

/** An endless strip of pages. It knows which page is shown, and whether the user turned to it. */
export class PageStrip {
  readonly scroller: Scroller;

  private state: StripState;
  private listener: (() => void) | undefined;
  private turnListener: ((page: number) => void) | undefined;
  /**
   * How to scroll to a page once it has been rendered. This is needed for the first page too, since browsers ignore
   * `contentOffset`.
   */
  private pendingScroll: 'animated' | 'instant' | null = 'instant';
  private isVisible = false;
  private laidOutWidth = 0;
  /**
   * True while the code scrolls the strip. Until the user touches it, its movement doesn't count as a page turn.
   */
  private isCodeScrolling = false;

  constructor(
    private width: number,
    initialPage: number,
  ) {
    this.state = { page: initialPage, origin: initialPage - PAGES_PER_SIDE };
    this.scroller = new Scroller('x', stripStart(width));
    this.scroller.listen({ onHold: this.handleHold, onScroll: this.handleScroll, onRest: this.handleRest });
  }

  /** Called when the width changes, for example when a phone is unfolded. */
  resize(width: number) {
    if (width !== this.width) {
      this.width = width;
      this.layOutAround(this.state.page);
    }
  }

  readonly getState = () => this.state;

  readonly listen = (listener: () => void) => {
    this.listener = listener;
    return () => {
      this.listener = undefined;
    };
  };

  listenToTurns(turnListener: ((page: number) => void) | undefined) {
    this.turnListener = turnListener;
  }

  /** Does nothing if the page is already shown, so that a swipe which has just reached it can continue. */
  goTo(page: number, isAnimated: boolean) {
    if (page !== this.state.page) {
      this.scrollToPage(page, isAnimated);
    }
  }

  /**
   * Turns pages for the keyboard and the mouse. 0 scrolls back to the current page after a drag that was too short.
   */
  turnBy(pages: number) {
    this.scrollToPage(this.state.page + pages, true);
    if (pages !== 0) {
      this.turnListener?.(this.state.page);
    }
  }

  /** In a hidden tab, the strip has no size and may lose its offset, so it scrolls there again when it is shown. */
  layOut({ width, height }: { width: number; height: number }) {
    const wasVisible = this.isVisible;
    this.isVisible = width > 0 && height > 0;
    const isResized = width !== this.laidOutWidth;
    this.laidOutWidth = width;
    if (this.isVisible && (!wasVisible || isResized)) {
      this.pendingScroll ??= 'instant';
      this.settle();
    }
  }

  /** Call this when the page to scroll to has been rendered. */
  settle() {
    if (this.pendingScroll) {
      this.isCodeScrolling = this.scroller.position !== this.offset;
      this.scroller.scrollTo(this.offset, { animated: this.pendingScroll === 'animated' });
    }
    if (this.isVisible) {
      this.pendingScroll = null;
    }
  }

  private get offset() {
    return (this.state.page - this.state.origin) * this.width;
  }

  private readonly handleHold = () => {
    this.isCodeScrolling = false;
  };

  private readonly handleScroll = () => {
    const page = Math.round(this.scroller.position / this.width) + this.state.origin;
    const isByUser = this.isVisible && !this.isCodeScrolling && !this.pendingScroll;
    // Until the user lets go, they can still change their mind.
    if (isByUser && !this.scroller.isHeld && page !== this.state.page) {
      this.show(page);
      this.turnListener?.(page);
    }
  };

  private readonly handleRest = () => {
    if (this.pendingScroll) {
      return;
    }
    const isOffPage = Math.abs(this.scroller.position - this.offset) >= 1;
    if (this.isCodeScrolling && isOffPage) {
      // A swipe that is still moving must not continue after the jump.
      this.scrollToPage(this.state.page, false);
      return;
    }
    this.isCodeScrolling = false;
    // The strip may have moved for the last time while it was held.
    this.handleScroll();
    if (!isWithin(MAX_REST_DISTANCE, this.state)) {
      this.layOutAround(this.state.page);
    }
  };

  /** Only a neighbouring page slides in, since the pages in between are not rendered. */
  private scrollToPage(page: number, isAnimated: boolean) {
    this.pendingScroll = isAnimated && Math.abs(page - this.state.page) < 2 ? 'animated' : 'instant';
    this.show(page);
  }

  private show(page: number) {
    const state = { page, origin: this.state.origin };
    if (isWithin(PAGES_PER_SIDE, state)) {
      this.setState(state);
    } else {
      this.layOutAround(page);
    }
  }

  private layOutAround(page: number) {
    this.pendingScroll = 'instant';
    this.setState({ page, origin: page - PAGES_PER_SIDE });
  }

  private setState(state: StripState) {
    this.state = state;
    this.listener?.();
  }
}
