export const moveFocus = (view: unknown) => {
  if (view instanceof HTMLElement) view.focus({ preventScroll: true });
};
