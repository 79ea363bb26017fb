/** A Wi-Fi hotspot may answer any request with its own sign-in page. The app server never sends a web page. */
export const looksLikeWebPage = (beginning: string) => /^\s*</.test(beginning);
