import type { ServerAnswer } from './RequestFailure';

/** A success without a word may come from a proxy: whoever can ask whether the change was made should. */
export const saysNothing = ({ data }: ServerAnswer) =>
  !data || (typeof data === 'object' && Object.keys(data).length === 0);
