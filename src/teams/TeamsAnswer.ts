import * as v from 'valibot';
import { maybe, numeric } from '@/core/data/readers';
import { Team } from './Team';

export const TeamsAnswer = v.object({
  /** Without one of them, the app would choose another in its place. */
  teams: v.array(Team),
  selectedTeamId: maybe(numeric),
  selectedSquadId: maybe(numeric),
  /** 1 when the profile tab shows the team, 0 for the player's own profile. */
  teamProfileSelected: v.optional(v.fallback(numeric, 0), 0),
});
export type TeamsAnswer = v.InferOutput<typeof TeamsAnswer>;
