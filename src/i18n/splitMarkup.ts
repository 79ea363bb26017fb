/** Cuts a text such as "for the <bold>Live Experience</bold>" into plain and bold parts. */
export const splitMarkup = (text: string) =>
  text
    .split(/<bold>([\s\S]*?)<\/bold>/)
    .map((part, index) => ({ text: part, isBold: index % 2 === 1 }))
    .filter((part) => part.text !== '');
