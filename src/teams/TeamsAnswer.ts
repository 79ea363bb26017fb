import * as v from 'valibot';
import { answerWith, listOf, maybe, numeric } from '@/core/data/readers';
import { Team } from './Team';

const TeamWithAllSquads = v.pipe(
  Team,
  v.check(({ hasGaps }) => !hasGaps),
);

export const TeamsAnswer = v.pipe(
  answerWith('teams'),
  v.looseObject({ teams: v.nullish(v.array(v.unknown()), []) }),
  v.transform((answer) => ({ ...answer, isWhole: v.is(v.array(TeamWithAllSquads), answer.teams) })),
  v.object({
    teams: listOf(Team),
    /** False where a team or a squad was not understood. */
    isWhole: v.boolean(),
    selectedTeamId: maybe(numeric),
    selectedSquadId: maybe(numeric),
    /** 1 when the profile tab shows the team, 0 for the player's own profile. */
    teamProfileSelected: v.optional(v.fallback(numeric, 0), 0),
  }),
);
export type TeamsAnswer = v.InferOutput<typeof TeamsAnswer>;

/** For whoever concludes something from what is not there. */
export const WholeTeamsAnswer = v.pipe(
  TeamsAnswer,
  v.check(
    ({ teams, isWhole }) => isWhole && teams.every(({ squads }) => squads.every(({ hasGaps }) => !hasGaps)),
  ),
);
