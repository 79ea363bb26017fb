import * as v from 'valibot';

export const ClubBadge = v.object({
  badgeID: v.union([v.string(), v.number()]),
  /** The picture's address. */
  clubIcon: v.string(),
});
export type ClubBadge = v.InferOutput<typeof ClubBadge>;
