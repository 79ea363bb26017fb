/** A browser tells the end to the element alone on which the touch began, even when that has left the page. */
export const onTouchEnd = ({ target }: { target: unknown }, callback: () => void) => {
  if (!(target instanceof EventTarget)) return;
  const end = () => {
    target.removeEventListener('touchend', end);
    target.removeEventListener('touchcancel', end);
    callback();
  };
  target.addEventListener('touchend', end);
  target.addEventListener('touchcancel', end);
};
