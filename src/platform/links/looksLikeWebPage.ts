/** A hotspot answers everything with its own sign-in page. */
export const looksLikeWebPage = (beginning: string) => /^\s*<(!doctype|html)/i.test(beginning);
