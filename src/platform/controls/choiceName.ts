/** What a screen reader says of a field that shows its choice: both, or the heading alone while it stands in for one. */
export const choiceName = (heading: string | undefined, choice: string | number = '') => {
  const isSame = String(choice).toLowerCase() === heading?.toLowerCase();
  return heading && !isSame && choice !== '' ? `${heading}: ${choice}` : heading;
};
