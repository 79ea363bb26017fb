import type { Tap } from './tapGate';

/** Checks clicks on the whole document, since open modals lie outside of the app's root element. */
export const tapGate = (isRefused: (tap: Tap) => boolean) => {
  const check = (click: MouseEvent) => {
    const isByKey = click.detail === 0;
    if (isByKey || !isRefused({ at: click.timeStamp, x: click.pageX, y: click.pageY })) return;
    click.preventDefault();
    click.stopPropagation();
  };
  document.addEventListener('click', check, true);
  return {};
};
