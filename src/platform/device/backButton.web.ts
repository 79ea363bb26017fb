const listeners = new Set<() => boolean>();

/** Dialogs and modals take the key for themselves before it gets as far as the window. */
const onKeyUp = ({ key }: KeyboardEvent) => {
  if (key === 'Escape') [...listeners].findLast((listener) => listener());
};

/** In a browser the Escape key stands for a phone's back button. */
export const onBackButton = (listener: () => boolean) => {
  if (listeners.size === 0) window.addEventListener('keyup', onKeyUp);
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
    if (listeners.size === 0) window.removeEventListener('keyup', onKeyUp);
  };
};
