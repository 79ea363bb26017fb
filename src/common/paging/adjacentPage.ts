/** Where an arrow leads. Without looping it stays on the page at the end. */
export const neighbourPage = (page: number, step: -1 | 1, count: number, isLooping: boolean) => {
  const neighbour = page + step;
  if (neighbour >= 0 && neighbour < count) return neighbour;
  return isLooping ? (neighbour + count) % count : page;
};
