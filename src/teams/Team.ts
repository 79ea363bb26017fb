import * as v from 'valibot';
import { flag, listOf, maybe, numeric, sideListOf, strictFlag } from '@/core/data/readers';

export const SquadPlayer = v.pipe(
  v.looseObject({
    playerID: numeric,
    userId: maybe(numeric),
    /** Some answers spell it so. */
    userID: maybe(numeric),
    displayName: v.fallback(v.string(), ''),
    mediaUrl: maybe(v.string()),
    subPositionID: maybe(numeric),
    /** Unix seconds. */
    dateBirth: maybe(numeric),
    /** Shows the team's other players no figures. */
    isPrivate: flag,
    /** Not shown in any list. */
    hideUser: flag,
  }),
  v.transform(({ userID, ...player }) => ({ ...player, userId: player.userId ?? userID })),
);
export type SquadPlayer = v.InferOutput<typeof SquadPlayer>;

export const Squad = v.pipe(
  v.looseObject({ players: v.nullish(v.array(v.unknown()), []) }),
  v.transform((squad) => ({ ...squad, hasGaps: !v.is(v.array(SquadPlayer), squad.players) })),
  v.looseObject({
    squadId: numeric,
    squadName: v.fallback(v.string(), ''),
    /** A squad without one shows its team's. */
    badgeUrl: maybe(v.string()),
    /** Goes back to the server with a new name, as does the next one. */
    isPrivate: strictFlag,
    /** Players who follow the squad's link wait for the owner's approval. */
    needCoachApproval: strictFlag,
    /** Can't be deleted. */
    isDefaultSquad: flag,
    players: listOf(SquadPlayer),
    /** Some of its players were not understood. */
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
  /** Empty for an account that an outside service made without an address. */
  email: v.fallback(v.string(), ''),
  runvikTeamUserId: numeric,
  squadId: maybe(numeric),
});
export type JoinRequest = v.InferOutput<typeof JoinRequest>;

/** A team of the user's, as its owner (the coach) or as a member. */
export const Team = v.pipe(
  v.looseObject({ squads: v.array(v.unknown()) }),
  v.transform((team) => ({ ...team, hasGaps: !v.is(v.array(Squad), team.squads) })),
  v.looseObject({
    runvikTeamId: numeric,
    teamName: v.fallback(v.string(), ''),
    badgeUrl: maybe(v.string()),
    ownedByUser: strictFlag,
    /** The owner's. */
    userId: maybe(numeric),
    isPrivate: flag,
    defaultSquadId: maybe(numeric),
    numberOfSquads: maybe(numeric),
    /** With the whole team's entry, at least where the user owns the team. */
    squads: v.pipe(listOf(Squad), v.nonEmpty()),
    /** Some of its squads were not understood. */
    hasGaps: v.boolean(),
    pendingInvites: sideListOf(PendingInvite),
    pendingRequests: sideListOf(JoinRequest),
  }),
);
type TeamAnswer = v.InferOutput<typeof Team>;

export interface Team extends TeamAnswer {
  /** Players of the user's own team who are in none of its squads. */
  inactivePlayers: SquadPlayer[];
}
