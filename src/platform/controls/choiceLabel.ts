/** What a screen reader reads for a field: "heading: choice", or the heading alone while nothing is chosen. */
export const choiceLabel = (heading: string | undefined, choice: string | number = '') => {
  const isSame = String(choice).toLowerCase() === heading?.toLowerCase();
  return heading && !isSame && choice !== '' ? `${heading}: ${choice}` : heading;
};
