import * as v from 'valibot';
import { flag, maybe, numeric, strictFlag } from '@/core/data/schemas';

/** The team and the squad that an invitation's link leads to. */
export const TeamInviteInfo = v.object({
  runvikTeamId: numeric,
  teamName: v.fallback(v.string(), ''),
  teamBadgeUrl: maybe(v.string()),
  squadId: numeric,
  squadName: maybe(v.string()),
  numberOfSquads: v.fallback(numeric, 1),
  /** True for a squad's link, which anybody may use; false for an invitation by e-mail to one person. */
  isPublicToken: strictFlag,
  needCoachApproval: strictFlag,
  /** True if the user has already asked to join with this link. */
  userAlreadyUsedPublicToken: flag,
});
export type TeamInviteInfo = v.InferOutput<typeof TeamInviteInfo>;

/** For an invitation that was used or withdrawn, the server may send an empty answer, which is read as null. */
export const InvitationAnswer = v.union([
  TeamInviteInfo,
  v.pipe(
    v.nullable(v.literal('')),
    v.transform(() => null),
  ),
]);
