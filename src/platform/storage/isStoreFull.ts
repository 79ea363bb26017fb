/** Android's database and the browser's report a full store with different messages. */
export const isStoreFull = (error: unknown) =>
  error instanceof Error && /full|quota/i.test(`${error.name} ${error.message}`);
