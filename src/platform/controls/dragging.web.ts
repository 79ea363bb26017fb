/** Without these styles, a drag would scroll or zoom the page, or select its text. */
export const dragSurfaceStyle = { touchAction: 'none', userSelect: 'none', cursor: 'grab' };

export const ownLayerStyle = { willChange: 'transform' };

export const pullSurfaceStyle = { touchAction: 'pan-x', userSelect: 'none' };

/**
 * The styles alone are not enough: after a quick drag, Chromium behaves as if the page still scrolled, and ignores
 * taps for up to a second.
 */
const claim = (surface: unknown, isOwn: (start: Touch, touch: Touch) => boolean) => {
  if (!(surface instanceof HTMLElement)) return () => {};
  let start: Touch | undefined;
  const begin = ({ touches }: TouchEvent) => {
    start = touches[0];
  };
  const follow = (event: TouchEvent) => {
    const [touch] = event.touches;
    if (start && touch && event.cancelable && isOwn(start, touch)) event.preventDefault();
  };
  surface.addEventListener('touchstart', begin, { passive: true });
  surface.addEventListener('touchmove', follow, { passive: false });
  return () => {
    surface.removeEventListener('touchstart', begin);
    surface.removeEventListener('touchmove', follow);
  };
};

export const claimDrags = (surface: unknown) => claim(surface, () => true);

export const claimVerticalDrags = (surface: unknown) =>
  claim(
    surface,
    (start, touch) => Math.abs(touch.clientY - start.clientY) > Math.abs(touch.clientX - start.clientX),
  );
