import type { Tap } from './tapBlocker';

/** Checks clicks on the whole document, since open modals lie outside of the app's root element. */
export const tapBlocker = (isBlocked: (tap: Tap) => boolean) => {
  const check = (click: MouseEvent) => {
    const isByKey = click.detail === 0;
    if (isByKey || !isBlocked({ at: click.timeStamp, x: click.pageX, y: click.pageY })) return;
    click.preventDefault();
    click.stopPropagation();
  };
  document.addEventListener('click', check, true);
  return {};
};
