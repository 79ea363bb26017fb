import { Scroller } from 'ui-components/carousel/Scroller';

/** Pages to each side of the one around which the strip was laid out. */
const REACH = 500;
/** A strip that rests farther out than this is laid out anew, before anyone swipes to its end. */
const FAR = 250;

/** The offset of the page in the middle of the strip, and the strip's whole length. */
export const stripStart = (width: number) => REACH * width;
export const stripLength = (width: number) => (2 * REACH + 1) * width;

export interface Place {
  page: number;
  /** The page at the strip's beginning; every other one has its fixed place after it. */
  origin: number;
}

const isWithin = (reach: number, { page, origin }: Place) => Math.abs(page - origin - REACH) <= reach;

/** An endless strip of pages under the finger: knows which one is shown, and whether the user turned to it. */
export class PageStrip {
  readonly scroller: Scroller;

  private place: Place;
  private listener: (() => void) | undefined;
  private tellTurn: ((page: number) => void) | undefined;
  /** How to scroll to a page once it has been drawn. At first 'cut', since browsers ignore `contentOffset`. */
  private move: 'glide' | 'cut' | null = 'cut';
  private isVisible = false;
  private laidOutWidth = 0;
  /** True while the code scrolls the strip: until a finger takes over, its movement is no turn by the user. */
  private isSent = false;

  constructor(
    private width: number,
    first: number,
  ) {
    this.place = { page: first, origin: first - REACH };
    this.scroller = new Scroller('x', stripStart(width));
    this.scroller.listen({ onHold: this.hold, onScroll: this.follow, onRest: this.rest });
  }

  /** A phone was unfolded, or a window changed. */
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

  listenToTurns(tellTurn: ((page: number) => void) | undefined) {
    this.tellTurn = tellTurn;
  }

  /** Does nothing if this page is shown already, so that a swipe which has just led there can go on. */
  goTo(page: number, isAnimated: boolean) {
    if (page !== this.place.page) {
      this.send(page, isAnimated);
    }
  }

  /** Turns pages for a user of keys or the mouse. 0 scrolls back to the current page, after too short a drag. */
  turnBy(pages: number) {
    this.send(this.place.page + pages, true);
    if (pages !== 0) {
      this.tellTurn?.(this.place.page);
    }
  }

  /** In a hidden tab, the strip has no size and may lose its offset, so it is scrolled again when it is shown. */
  layOut({ width, height }: { width: number; height: number }) {
    const wasVisible = this.isVisible;
    this.isVisible = width > 0 && height > 0;
    const isResized = width !== this.laidOutWidth;
    this.laidOutWidth = width;
    if (this.isVisible && (!wasVisible || isResized)) {
      this.move ??= 'cut';
      this.settle();
    }
  }

  /** To be called when a place has been drawn. */
  settle() {
    if (this.move) {
      this.isSent = this.scroller.position !== this.offset;
      this.scroller.scrollTo(this.offset, this.move === 'glide');
    }
    if (this.isVisible) {
      this.move = null;
    }
  }

  private get offset() {
    return (this.place.page - this.place.origin) * this.width;
  }

  private readonly hold = () => {
    this.isSent = false;
  };

  private readonly follow = () => {
    const page = Math.round(this.scroller.position / this.width) + this.place.origin;
    const isUsers = this.isVisible && !this.isSent && !this.move && !this.scroller.isHeld;
    if (isUsers && page !== this.place.page) {
      this.show(page);
      this.tellTurn?.(page);
    }
  };

  private readonly rest = () => {
    if (this.move) {
      return;
    }
    const isAstray = Math.abs(this.scroller.position - this.offset) >= 1;
    if (this.isSent && isAstray) {
      // A running swipe must not continue after the jump.
      this.send(this.place.page, false);
      return;
    }
    this.isSent = false;
    this.follow();
    if (!isWithin(FAR, this.place)) {
      this.layOutAround(this.place.page);
    }
  };

  /** Only a neighbour glides in, since what lies between is not drawn. */
  private send(page: number, isAnimated: boolean) {
    this.move = isAnimated && Math.abs(page - this.place.page) < 2 ? 'glide' : 'cut';
    this.show(page);
  }

  private show(page: number) {
    const place = { page, origin: this.place.origin };
    if (isWithin(REACH, place)) {
      this.change(place);
    } else {
      this.layOutAround(page);
    }
  }

  private layOutAround(page: number) {
    this.move = 'cut';
    this.change({ page, origin: page - REACH });
  }

  private change(place: Place) {
    this.place = place;
    this.listener?.();
  }
}
