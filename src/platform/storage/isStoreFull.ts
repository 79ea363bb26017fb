/** Android's database and the browser's each say it in their own words. */
export const isStoreFull = (error: unknown) =>
  error instanceof Error && /full|quota/i.test(`${error.name} ${error.message}`);
