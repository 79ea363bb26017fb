/** The ancestors of each touched element at the moment of the touch. */
const ancestorsOf = new WeakMap<Element, EventTarget[]>();

/**
 * A browser reports a touch only to the element where it began, even after that element was removed. This function
 * then sends the events to the nearest ancestor that is still on the page.
 */
const forwardTouch = (event: Event) => {
  const { type, target, currentTarget } = event;
  if (!(event instanceof TouchEvent) || !(target instanceof Element)) return;
  if (target !== currentTarget || target.isConnected) return;
  const ancestor = ancestorsOf.get(target)?.find((node) => node instanceof Element && node.isConnected);
  const [touches, changedTouches] = [Array.from(event.touches), Array.from(event.changedTouches)];
  ancestor?.dispatchEvent(new TouchEvent(type, { bubbles: true, touches, changedTouches }));
};

const trackTouch = (start: TouchEvent) => {
  const { target } = start;
  if (!(target instanceof Element)) return;
  ancestorsOf.set(target, start.composedPath());
  for (const type of ['touchmove', 'touchend', 'touchcancel']) {
    target.addEventListener(type, forwardTouch, { passive: true });
  }
};

document.addEventListener('touchstart', trackTouch, { capture: true, passive: true });

export {};
