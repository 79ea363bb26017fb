import * as v from 'valibot';
import { maybe, numeric } from '@/core/data/schemas';

export const InfoSection = v.object({
  /** The section's position in its group, which also identifies it. */
  orderIndex: numeric,
  heading: maybe(v.string()),
  body: maybe(v.string()),
  /** Addresses of pictures above and below the text. */
  headerImage: maybe(v.string()),
  footerImage: maybe(v.string()),
});
export type InfoSection = v.InferOutput<typeof InfoSection>;
