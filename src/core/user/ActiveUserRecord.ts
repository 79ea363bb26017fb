import * as v from 'valibot';
import { flag, maybe, numeric, requiredFlag } from '@/core/data/readers';
import { UserTypes } from '@/core/userTypes';

/** What is missing or damaged counts as null. */
const orNull = <const Schema extends v.GenericSchema>(schema: Schema) =>
  v.optional(v.fallback(v.nullable(schema), null), null);

/** The team whose coach invited the user. */
export const TeamInfo = v.object({
  teamName: maybe(v.string()),
  coachFirstName: maybe(v.string()),
  coachLastName: maybe(v.string()),
});

/**
 * The signed-in user, as the phone also remembers them; without a `userId` nobody is signed in. Earlier versions of the
 * app have stored numbers and flags as the server had sent them.
 */
export const ActiveUserRecord = v.object({
  userId: v.nullable(numeric),
  /** The account that owns the user's data. */
  dataOwnerUserID: maybe(numeric),
  userType: v.optional(v.fallback(numeric, UserTypes.RUNVIK), UserTypes.RUNVIK),
  /** -1 for a master account. */
  ownerID: maybe(numeric),
  email: orNull(v.string()),
  playerId: orNull(numeric),
  /** The name that is shown. */
  name: orNull(v.string()),
  firstName: orNull(v.string()),
  isCoach: maybe(requiredFlag),
  betaUserType: v.optional(v.unknown()),
  /** Whether the user may be asked for a store review. Undefined until the server has answered. */
  userReviewEnable: maybe(requiredFlag),
  isRunvikKiosk: maybe(requiredFlag),
  isRunvikDebugEnabled: maybe(requiredFlag),
  isRunvikTeamPrivate: flag,
  /** Owns a pod. */
  isKinetagUser: maybe(requiredFlag),
  runvikFlags: v.optional(v.unknown()),
  hasHadDeviceConnected: maybe(requiredFlag),
  isDemo: flag,
  isSocialSignIn: flag,
  isMagicSignIn: maybe(requiredFlag),
  isProfileComplete: flag,
  initialDefaultSportSet: flag,
  teamInfo: orNull(TeamInfo),
  region: maybe(v.string()),
  pushNotificationRegion: maybe(v.string()),
  language: orNull(v.string()),
  /** A coach of the live-session flow. */
  isLiveAppUser: flag,
});
export type ActiveUserRecord = v.InferOutput<typeof ActiveUserRecord>;
