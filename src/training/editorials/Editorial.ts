import * as v from 'valibot';
import { maybe } from '@/core/data/readers';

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

/** Identifies a list by its messages. The same messages still count as the same list after they are loaded again. */
export const nameOfList = (editorials: readonly Editorial[]) =>
  JSON.stringify(editorials.map(({ title, imageUrl }) => [title, imageUrl]));
