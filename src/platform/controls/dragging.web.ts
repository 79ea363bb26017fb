/** Otherwise the browser scrolls and zooms the page, or selects its texts. */
export const dragSurfaceStyle = { touchAction: 'none', userSelect: 'none', cursor: 'grab' };

export const ownLayerStyle = { willChange: 'transform' };

export const pullSurfaceStyle = { touchAction: 'pan-x', userSelect: 'none' };

/**
 * The style alone is not enough: Chromium then takes the end of a quick drag for a fling that still runs, and
 * swallows taps for up to a second.
 */
export const claimVerticalDrags = (surface: unknown) => {
  if (!(surface instanceof HTMLElement)) return () => {};
  let start: Touch | undefined;
  const begin = ({ touches }: TouchEvent) => {
    start = touches[0];
  };
  const claim = (event: TouchEvent) => {
    const [touch] = event.touches;
    if (!start || !touch || !event.cancelable) return;
    const isVertical = Math.abs(touch.clientY - start.clientY) > Math.abs(touch.clientX - start.clientX);
    if (isVertical) event.preventDefault();
  };
  surface.addEventListener('touchstart', begin, { passive: true });
  surface.addEventListener('touchmove', claim, { passive: false });
  return () => {
    surface.removeEventListener('touchstart', begin);
    surface.removeEventListener('touchmove', claim);
  };
};
