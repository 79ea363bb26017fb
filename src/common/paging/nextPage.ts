/** The page that an arrow opens. Without looping it stops at the ends. */
export const nextPage = (page: number, step: -1 | 1, count: number, isLooping: boolean) => {
  const next = page + step;
  if (next >= 0 && next < count) return next;
  return isLooping ? (next + count) % count : page;
};
