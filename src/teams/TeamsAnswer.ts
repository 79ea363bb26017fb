import * as v from 'valibot';
import { answerWithLists, listOf, maybe, numeric } from '@/core/data/schemas';
import { TeamAnswer } from './Team';

const TeamWithAllSquads = v.pipe(
  TeamAnswer,
  v.check(({ hasGaps }) => !hasGaps),
);

export const TeamsAnswer = v.pipe(
  answerWithLists('teams'),
  v.looseObject({ teams: v.nullish(v.array(v.unknown()), []) }),
  v.transform((answer) => ({ ...answer, areTeamsComplete: v.is(v.array(TeamWithAllSquads), answer.teams) })),
  v.object({
    teams: listOf(TeamAnswer),
    /** False when a team or a squad could not be read, and is therefore missing. */
    areTeamsComplete: v.boolean(),
    selectedTeamId: maybe(numeric),
    selectedSquadId: maybe(numeric),
    /** 1 when the profile tab shows the team, 0 for the player's own profile. */
    teamProfileSelected: v.optional(v.fallback(numeric, 0), 0),
  }),
);
export type TeamsAnswer = v.InferOutput<typeof TeamsAnswer>;

/** Rejects an incomplete answer, for callers that treat a missing team or squad as one that does not exist. */
export const CompleteTeamsAnswer = v.pipe(
  TeamsAnswer,
  v.check(
    ({ teams, areTeamsComplete }) =>
      areTeamsComplete && teams.every(({ squads }) => squads.every(({ hasGaps }) => !hasGaps)),
  ),
);
