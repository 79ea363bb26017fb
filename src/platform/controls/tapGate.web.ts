import type { Tap } from './tapGate';

/** In the browser a press is a click, and open modals lie beside the app's own element. */
export const tapGate = (refuses: (tap: Tap) => boolean) => {
  const check = (click: MouseEvent) => {
    const isByKey = click.detail === 0;
    if (isByKey || !refuses({ at: click.timeStamp, x: click.pageX, y: click.pageY })) return;
    click.preventDefault();
    click.stopPropagation();
  };
  document.addEventListener('click', check, true);
  return {};
};
