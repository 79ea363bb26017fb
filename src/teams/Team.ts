import * as v from 'valibot';
import { flag, listOf, listOrEmpty, maybe, numeric, strictFlag } from '@/core/data/schemas';

export const SquadPlayer = v.pipe(
  v.looseObject({
    playerID: numeric,
    userId: maybe(numeric),
    /** Some answers spell `userId` this way. */
    userID: maybe(numeric),
    displayName: v.fallback(v.string(), ''),
    mediaUrl: maybe(v.string()),
    subPositionID: maybe(numeric),
    /** Unix seconds. */
    dateBirth: maybe(numeric),
    /** Hides the player's figures from the team's other players. */
    isPrivate: flag,
    /** True for a player who is left out of every list. */
    hideUser: flag,
  }),
  v.transform(({ userID, ...player }) => ({ ...player, userId: player.userId ?? userID })),
);
export type SquadPlayer = v.InferOutput<typeof SquadPlayer>;

/** `listOf` drops the players that can't be read, so `hasGaps` is found out first, from the list as it was sent. */
export const Squad = v.pipe(
  v.looseObject({ players: v.nullish(v.array(v.unknown()), []) }),
  v.transform((squad) => ({ ...squad, hasGaps: !v.is(v.array(SquadPlayer), squad.players) })),
  v.looseObject({
    squadId: numeric,
    squadName: v.fallback(v.string(), ''),
    /** A squad without a badge shows its team's. */
    badgeUrl: maybe(v.string()),
    /**
     * Sent back to the server when the squad is renamed, as is `needCoachApproval`. Both are strict, so that
     * a damaged value never overwrites the real one.
     */
    isPrivate: strictFlag,
    /** Players who follow the squad's link wait for the owner's approval. */
    needCoachApproval: strictFlag,
    /** The default squad can't be deleted. */
    isDefaultSquad: flag,
    players: listOf(SquadPlayer),
    /** True when the server sent players of this squad that could not be read. They are missing here. */
    hasGaps: v.boolean(),
    stats: maybe(
      v.object({
        sessions: maybe(numeric),
        games: maybe(numeric),
        trainings: maybe(numeric),
      }),
    ),
    inviteToken: maybe(v.string()),
    shortInviteLink: maybe(v.string()),
  }),
);
export type Squad = v.InferOutput<typeof Squad>;

/** Somebody invited by e-mail who has not answered yet. */
export const PendingInvite = v.object({
  inviteEmail: v.string(),
  runvikTeamUserId: numeric,
  squadId: maybe(numeric),
});
export type PendingInvite = v.InferOutput<typeof PendingInvite>;

/** Somebody who followed a squad's link and waits for the owner's approval. */
export const JoinRequest = v.object({
  /** Empty if the player signed up with an external service that did not share the address. */
  email: v.fallback(v.string(), ''),
  runvikTeamUserId: numeric,
  squadId: maybe(numeric),
});
export type JoinRequest = v.InferOutput<typeof JoinRequest>;

/** A team that the user owns, as its coach, or belongs to. Its `hasGaps` is found out like that of a squad. */
export const TeamAnswer = v.pipe(
  v.looseObject({ squads: v.array(v.unknown()) }),
  v.transform((team) => ({ ...team, hasGaps: !v.is(v.array(Squad), team.squads) })),
  v.looseObject({
    runvikTeamId: numeric,
    teamName: v.fallback(v.string(), ''),
    badgeUrl: maybe(v.string()),
    ownedByUser: strictFlag,
    /** The user id of the team's owner. */
    userId: maybe(numeric),
    isPrivate: flag,
    defaultSquadId: maybe(numeric),
    numberOfSquads: maybe(numeric),
    /** Contains an entry for the whole team (`WHOLE_TEAM`), at least if the user owns the team. */
    squads: v.pipe(listOf(Squad), v.nonEmpty()),
    /** True when the server sent squads of this team that could not be read. They are missing here. */
    hasGaps: v.boolean(),
    pendingInvites: listOrEmpty(PendingInvite),
    pendingRequests: listOrEmpty(JoinRequest),
  }),
);
export type TeamAnswer = v.InferOutput<typeof TeamAnswer>;

/** A team as the app keeps it. */
export interface Team extends TeamAnswer {
  /** Players of the user's own team who are in none of its squads. */
  inactivePlayers: SquadPlayer[];
}
