import * as v from 'valibot';
import { flag, maybe, numeric, yesOrNo } from '@/core/data/schemas';
import { UserTypes } from '@/core/userTypes';

/** An optional member. A missing or damaged value counts as null. */
const orNull = <const Schema extends v.GenericSchema>(schema: Schema) =>
  v.optional(v.fallback(v.nullable(schema), null), null);

/** The team whose coach invited the user. */
export const TeamInfo = v.object({
  teamName: maybe(v.string()),
  coachFirstName: maybe(v.string()),
  coachLastName: maybe(v.string()),
});

/**
 * The signed-in user, also stored on the phone. Without a `userId`, nobody is signed in. Earlier versions of the
 * app stored numbers and flags in the form in which the server sent them.
 */
export const ActiveUserRecord = v.object({
  userId: v.nullable(numeric),
  /** The account that owns the user's data. */
  dataOwnerUserID: maybe(numeric),
  userType: v.optional(v.fallback(numeric, UserTypes.RUNVIK), UserTypes.RUNVIK),
  /** The account that manages this one, such as a coach's. -1 if there is none. */
  ownerID: maybe(numeric),
  email: orNull(v.string()),
  playerId: orNull(numeric),
  /** The name that the app shows. */
  name: orNull(v.string()),
  firstName: orNull(v.string()),
  isCoach: maybe(yesOrNo),
  betaUserType: v.optional(v.unknown()),
  /** Whether the user may be asked for a store review. Undefined until the server has answered. */
  userReviewEnable: maybe(yesOrNo),
  isRunvikKiosk: maybe(yesOrNo),
  isRunvikDebugEnabled: maybe(yesOrNo),
  isRunvikTeamPrivate: flag,
  /** Whether the user owns a pod. */
  isKinetagUser: maybe(yesOrNo),
  runvikFlags: v.optional(v.unknown()),
  hasHadDeviceConnected: maybe(yesOrNo),
  isDemo: flag,
  isSocialSignIn: flag,
  isMagicSignIn: maybe(yesOrNo),
  isProfileComplete: flag,
  initialDefaultSportSet: flag,
  teamInfo: orNull(TeamInfo),
  region: maybe(v.string()),
  pushNotificationRegion: maybe(v.string()),
  language: orNull(v.string()),
  /** Whether the user is a coach of live sessions. */
  isLiveAppUser: flag,
});
export type ActiveUserRecord = v.InferOutput<typeof ActiveUserRecord>;
