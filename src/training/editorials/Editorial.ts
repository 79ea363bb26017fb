import * as v from 'valibot';
import { maybe } from '@/core/data/schemas';

/** A coaching message or a piece of product news. */
export const Editorial = v.looseObject({
  title: maybe(v.string()),
  description: maybe(v.string()),
  imageUrl: maybe(v.string()),
  cardType: maybe(v.union([v.string(), v.number()])),
  tag: maybe(v.string()),
  /** "1" for a card that first-time users get. */
  isFTUCard: maybe(v.pipe(v.union([v.string(), v.number()]), v.transform(String))),
});
export type Editorial = v.InferOutput<typeof Editorial>;

/** Returns a key for a list of messages. It stays the same when the same messages are loaded again. */
export const keyOfEditorials = (editorials: readonly Editorial[]) =>
  JSON.stringify(editorials.map(({ title, imageUrl }) => [title, imageUrl]));
