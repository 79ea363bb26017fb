import { Scroller } from 'ui-components/carousel/Scroller';

/** The number of pages on each side of the page around which the strip was laid out. */
const PAGES_PER_SIDE = 500;
/** If the strip rests farther from its middle than this, it is laid out again before the user can reach its end. */
const MAX_REST_DISTANCE = 250;

/** The offset of the page in the middle of the strip, and the length of the whole strip. */
export const stripStart = (width: number) => PAGES_PER_SIDE * width;
export const stripLength = (width: number) => (2 * PAGES_PER_SIDE + 1) * width;

export interface Place {
  page: number;
  /** The page at the start of the strip. All other pages have fixed positions after it. */
  origin: number;
}

const isWithin = (distance: number, { page, origin }: Place) =>
  Math.abs(page - origin - PAGES_PER_SIDE) <= distance;

/** An endless strip of pages. It knows which page is shown, and whether the user turned to it. */
export class PageStrip {
  readonly scroller: Scroller;

  private place: Place;
  private listener: (() => void) | undefined;
  private turnListener: ((page: number) => void) | undefined;
  /**
   * How to scroll to a page once it has been rendered. At first this is 'cut', since browsers ignore
   * `contentOffset`.
   */
  private pendingScroll: 'glide' | 'cut' | null = 'cut';
  private isVisible = false;
  private laidOutWidth = 0;
  /**
   * True while the code scrolls the strip. Until the user touches it, its movement doesn't count as a page turn.
   */
  private isCodeScrolling = false;

  constructor(
    private width: number,
    first: number,
  ) {
    this.place = { page: first, origin: first - PAGES_PER_SIDE };
    this.scroller = new Scroller('x', stripStart(width));
    this.scroller.listen({ onHold: this.hold, onScroll: this.follow, onRest: this.rest });
  }

  /** Called when the width changes, for example when a phone is unfolded. */
  resize(width: number) {
    if (width !== this.width) {
      this.width = width;
      this.layOutAround(this.place.page);
    }
  }

  readonly getPlace = () => this.place;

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
    if (page !== this.place.page) {
      this.scrollToPage(page, isAnimated);
    }
  }

  /**
   * Turns pages for the keyboard and the mouse. 0 scrolls back to the current page after a drag that was too short.
   */
  turnBy(pages: number) {
    this.scrollToPage(this.place.page + pages, true);
    if (pages !== 0) {
      this.turnListener?.(this.place.page);
    }
  }

  /** In a hidden tab, the strip has no size and may lose its offset, so it scrolls there again when it is shown. */
  layOut({ width, height }: { width: number; height: number }) {
    const wasVisible = this.isVisible;
    this.isVisible = width > 0 && height > 0;
    const isResized = width !== this.laidOutWidth;
    this.laidOutWidth = width;
    if (this.isVisible && (!wasVisible || isResized)) {
      this.pendingScroll ??= 'cut';
      this.settle();
    }
  }

  /** Call this when the page to scroll to has been rendered. */
  settle() {
    if (this.pendingScroll) {
      this.isCodeScrolling = this.scroller.position !== this.offset;
      this.scroller.scrollTo(this.offset, this.pendingScroll === 'glide');
    }
    if (this.isVisible) {
      this.pendingScroll = null;
    }
  }

  private get offset() {
    return (this.place.page - this.place.origin) * this.width;
  }

  private readonly hold = () => {
    this.isCodeScrolling = false;
  };

  private readonly follow = () => {
    const page = Math.round(this.scroller.position / this.width) + this.place.origin;
    const isByUser = this.isVisible && !this.isCodeScrolling && !this.pendingScroll && !this.scroller.isHeld;
    if (isByUser && page !== this.place.page) {
      this.show(page);
      this.turnListener?.(page);
    }
  };

  private readonly rest = () => {
    if (this.pendingScroll) {
      return;
    }
    const isOffPage = Math.abs(this.scroller.position - this.offset) >= 1;
    if (this.isCodeScrolling && isOffPage) {
      // A swipe that is still moving must not continue after the jump.
      this.scrollToPage(this.place.page, false);
      return;
    }
    this.isCodeScrolling = false;
    this.follow();
    if (!isWithin(MAX_REST_DISTANCE, this.place)) {
      this.layOutAround(this.place.page);
    }
  };

  /** Only a neighbouring page slides in, since the pages in between are not rendered. */
  private scrollToPage(page: number, isAnimated: boolean) {
    this.pendingScroll = isAnimated && Math.abs(page - this.place.page) < 2 ? 'glide' : 'cut';
    this.show(page);
  }

  private show(page: number) {
    const place = { page, origin: this.place.origin };
    if (isWithin(PAGES_PER_SIDE, place)) {
      this.change(place);
    } else {
      this.layOutAround(page);
    }
  }

  private layOutAround(page: number) {
    this.pendingScroll = 'cut';
    this.change({ page, origin: page - PAGES_PER_SIDE });
  }

  private change(place: Place) {
    this.place = place;
    this.listener?.();
  }
}
