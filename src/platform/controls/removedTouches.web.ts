/** The ancestors of each touched element at the moment of the touch. */
const surroundings = new WeakMap<Element, EventTarget[]>();

/**
 * A browser reports a touch only to the element where it began, even after that element was removed. Then this
 * sends the events to the nearest ancestor that is still on the page.
 */
const passOn = (event: Event) => {
  const { type, target, currentTarget } = event;
  if (!(event instanceof TouchEvent && target instanceof Element) || target !== currentTarget) return;
  if (target.isConnected) return;
  const heir = surroundings.get(target)?.find((node) => node instanceof Element && node.isConnected);
  const [touches, changedTouches] = [Array.from(event.touches), Array.from(event.changedTouches)];
  heir?.dispatchEvent(new TouchEvent(type, { bubbles: true, touches, changedTouches }));
};

const follow = (start: TouchEvent) => {
  const { target } = start;
  if (!(target instanceof Element)) return;
  surroundings.set(target, start.composedPath());
  for (const type of ['touchmove', 'touchend', 'touchcancel']) {
    target.addEventListener(type, passOn, { passive: true });
  }
};

document.addEventListener('touchstart', follow, { capture: true, passive: true });

export {};
