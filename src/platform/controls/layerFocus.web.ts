export const trapFocus = (layer: unknown) => {
  if (!(layer instanceof HTMLElement)) return () => {};
  const previousFocus = document.activeElement;
  const keepFocus = ({ relatedTarget }: FocusEvent) => {
    if (relatedTarget instanceof Node && !layer.contains(relatedTarget)) layer.focus();
  };
  layer.addEventListener('focusout', keepFocus);
  if (!layer.contains(previousFocus)) layer.focus({ preventScroll: true });
  return () => {
    layer.removeEventListener('focusout', keepFocus);
    if (previousFocus instanceof HTMLElement) previousFocus.focus({ preventScroll: true });
  };
};
