export const holdFocus = (layer: unknown) => {
  if (!(layer instanceof HTMLElement)) return () => {};
  const before = document.activeElement;
  const stay = ({ relatedTarget }: FocusEvent) => {
    if (relatedTarget instanceof Node && !layer.contains(relatedTarget)) layer.focus();
  };
  layer.addEventListener('focusout', stay);
  if (!layer.contains(before)) layer.focus({ preventScroll: true });
  return () => {
    layer.removeEventListener('focusout', stay);
    if (before instanceof HTMLElement) before.focus({ preventScroll: true });
  };
};
