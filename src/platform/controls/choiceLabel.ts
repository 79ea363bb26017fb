/**
 * The text that a screen reader reads for a field: "heading: choice". While nothing is chosen, a field may show its
 * heading in place of the choice, which is then read only once.
 */
export const choiceLabel = (heading: string | undefined, choice: string | number = '') => {
  const isSame = String(choice).toLowerCase() === heading?.toLowerCase();
  return heading && !isSame && choice !== '' ? `${heading}: ${choice}` : heading;
};
