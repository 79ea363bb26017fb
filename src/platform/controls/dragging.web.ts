/** Without these styles, a drag would scroll or zoom the page, or select its text. */
export const dragSurfaceStyle = { touchAction: 'none', userSelect: 'none', cursor: 'grab' };

export const ownLayerStyle = { willChange: 'transform' };

export const pullSurfaceStyle = { touchAction: 'pan-x', userSelect: 'none' };

/**
 * The styles alone are not enough: after a quick drag, Chromium behaves as if the page still scrolled, and ignores
 * taps for up to a second.
 */
const preventScroll = (surface: unknown, isPrevented: (start: Touch, touch: Touch) => boolean) => {
  if (!(surface instanceof HTMLElement)) return () => {};
  let start: Touch | undefined;
  const onTouchStart = ({ touches }: TouchEvent) => {
    start = touches[0];
  };
  const onTouchMove = (event: TouchEvent) => {
    const [touch] = event.touches;
    if (start && touch && event.cancelable && isPrevented(start, touch)) event.preventDefault();
  };
  surface.addEventListener('touchstart', onTouchStart, { passive: true });
  surface.addEventListener('touchmove', onTouchMove, { passive: false });
  return () => {
    surface.removeEventListener('touchstart', onTouchStart);
    surface.removeEventListener('touchmove', onTouchMove);
  };
};

export const preventPageScroll = (surface: unknown) => preventScroll(surface, () => true);

export const preventVerticalPageScroll = (surface: unknown) =>
  preventScroll(
    surface,
    (start, touch) => Math.abs(touch.clientY - start.clientY) > Math.abs(touch.clientX - start.clientX),
  );
