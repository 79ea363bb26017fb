/** A hotspot answers everything with its own sign-in page. Nothing that the app server sends begins like one. */
export const looksLikeWebPage = (beginning: string) => /^\s*</.test(beginning);
