import * as v from 'valibot';
import { flag, maybe, numeric } from '@/core/data/schemas';
import { TeamInfo } from '@/core/user/ActiveUserRecord';
import { UserTypes } from '@/core/userTypes';

const text = v.pipe(v.string(), v.trim(), v.nonEmpty());

/** The server's answer to every successful sign-in and registration. */
export const LoginResponse = v.object({
  sessionToken: text,
  userID: numeric,
  dataOwnerUserID: maybe(numeric),
  userType: v.optional(v.fallback(numeric, UserTypes.RUNVIK), UserTypes.RUNVIK),
  /** The account that manages this one, such as a coach's. -1 if there is none. */
  ownerID: maybe(numeric),
  email: v.optional(v.fallback(v.string(), ''), ''),
  playerID: maybe(numeric),
  displayName: maybe(text),
  firstName: maybe(text),
  isCoach: flag,
  runvikBetaUserType: v.optional(v.unknown()),
  userReviewEnable: flag,
  isRunvikKiosk: flag,
  isRunvikDebugEnabled: flag,
  isRunvikTeamPrivate: flag,
  isKinetagUser: flag,
  runvikFlags: v.optional(v.unknown()),
  hasHadDeviceConnected: flag,
  isDemo: flag,
  isProfileComplete: flag,
  initialDefaultSportSet: flag,
  teamInfo: maybe(TeamInfo),
  region: v.optional(v.fallback(v.string(), ''), ''),
  pushNotificationRegion: maybe(text),
  /** The account's language. */
  localeIso: maybe(text),
  isLiveAppUser: flag,
  /** True if the mailed link has created the account. */
  newRegistration: flag,
});
export type LoginResponse = v.InferOutput<typeof LoginResponse>;
