/** Does nothing: a browser is only for trying the app. */
export const allowScreenToSleep = async (_isAllowed: boolean, _reason?: string) => {};
