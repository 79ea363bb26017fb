import type { KeyboardEvent, MouseEvent as ReactMouseEvent } from 'react';
import type { Pager } from './paging';

const PAGES: Record<string, -1 | 1 | undefined> = { ArrowLeft: -1, ArrowRight: 1 };
const USES_ARROWS = 'input, select, textarea, [role=tab], [role=slider], [role=radio]';

/** A pressed mouse that moves no further than this still clicks. In pixels. */
const CLICK_TOLERANCE = 5;
/** A drag of at least this length opens another page. In pixels. */
const TURN_DISTANCE = 40;

const turnByKey = (pager: Pager) => (event: KeyboardEvent<HTMLElement>) => {
  const pages = PAGES[event.key];
  const usesArrows = event.target instanceof Element && event.target.closest(USES_ARROWS);
  if (!pages || usesArrows) return;
  event.preventDefault();
  // The focused control moves out of view with its page. The pager takes the focus, to get the next key press.
  event.currentTarget.focus({ preventScroll: true });
  pager.turnBy(pages);
};

const ignoreNextClick = () => {
  const ignore = (event: Event) => event.stopPropagation();
  window.addEventListener('click', ignore, { capture: true, once: true });
  // If the drag ends without a click event, the next real click must not be ignored.
  setTimeout(() => window.removeEventListener('click', ignore, { capture: true }));
};

/** Lets the user drag the pages with the mouse, since a browser scrolls only by wheel or finger. */
const dragByMouse = (pager: Pager) => (event: ReactMouseEvent<HTMLElement>) => {
  if (event.button !== 0) return;
  const scroller = event.currentTarget;
  const { clientX: startX } = event;
  const startOffset = scroller.scrollLeft;
  let isDragged = false;

  const follow = ({ clientX }: MouseEvent) => {
    const travel = clientX - startX;
    if (!isDragged && Math.abs(travel) > CLICK_TOLERANCE) {
      isDragged = true;
      pager.hold();
      // With snapping on, the pages would not follow the mouse.
      scroller.style.scrollSnapType = 'none';
      scroller.style.userSelect = 'none';
    }
    if (isDragged) scroller.scrollLeft = startOffset - travel;
  };

  const endDrag = ({ clientX }: MouseEvent) => {
    window.removeEventListener('mousemove', follow);
    if (!isDragged) return;
    ignoreNextClick();
    scroller.style.userSelect = '';
    const restoreSnapping = () => {
      scroller.style.scrollSnapType = '';
    };
    scroller.addEventListener('scrollend', restoreSnapping, { once: true });
    const travel = clientX - startX;
    const nextOrFormer = travel < 0 ? 1 : -1;
    pager.turnBy(Math.abs(travel) < TURN_DISTANCE ? 0 : nextOrFormer);
    pager.release();
  };

  window.addEventListener('mousemove', follow);
  window.addEventListener('mouseup', endDrag, { once: true });
};

export const pagingProps = (pager: Pager, isEnabled = true) => ({
  tabIndex: 0,
  ...(isEnabled && { onKeyDown: turnByKey(pager), onMouseDown: dragByMouse(pager) }),
});

export const pagerStyle = { scrollSnapType: 'x mandatory' };

export const edgeStyle = (width: number) => ({ scrollPaddingLeft: width, scrollPaddingRight: width });

export const pageStyle = { scrollSnapAlign: 'start', scrollSnapStop: 'always' };

export const setInert = (view: unknown, isInert: boolean) => {
  if (view instanceof HTMLElement) view.inert = isInert;
};
