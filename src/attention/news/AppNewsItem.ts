import * as v from 'valibot';
import { maybe } from '@/core/data/schemas';

const id = v.union([v.string(), v.number()]);
/** An empty text counts as missing, so that no button appears without a label. */
const text = maybe(v.pipe(v.string(), v.regex(/\S/)));

/** Null and an empty text become 0. An item without `newsContentType` is never shown. */
const numberLike = v.optional(v.pipe(v.nullable(id), v.transform(Number)));

/** A piece of app news, or a question to the user. */
export const AppNewsItem = v.object({
  /** Identifies the item when the user's answer is reported. */
  appNewsGroupID: id,
  appNewsContentID: maybe(id),
  newsContentType: numberLike,
  title: text,
  /** Contains a backslash and an "n" in place of each line break. */
  description: text,
  imageUrl: text,
  tag: text,
  dismissButtonTitle: text,
  confirmButtonTitle: text,
  /** The key of the scene that the confirm button opens. */
  confirmGoToScene: text,
  callToAction: text,
  showIOS: numberLike,
  showAndroid: numberLike,
});
export type AppNewsItem = v.InferOutput<typeof AppNewsItem>;

export const AppNewsContentType = { news: 0, featureRating: 1, review: 2 } as const;
