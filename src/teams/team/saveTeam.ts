import * as v from 'valibot';
import { destroy } from '@/common/forms/formActions';
import type { Api } from '@/core/api/Api';
import { readAnswer } from '@/core/api/answers/readAnswer';
import { createOnce } from '@/core/api/changes/createOnce';
import { DELETE_TEAM, TEAMS, UPDATE_TEAM } from '@/core/api/endpoints';
import { parseData } from '@/core/data/parseData';
import { numeric } from '@/core/data/schemas';
import type { AppThunk } from '@/core/store/AppThunk';
import { updateActiveSquad, updateTeamProfileSelected } from '@/teams/selection';
import { WHOLE_TEAM } from '@/teams/squadsOfTeam';
import { changeTeams, ensureRemoved, fetchTeams, RETRY_IF_UNANSWERED, sendForm } from '@/teams/teamRequests';
import { selectIsTeamGone } from '@/teams/teamsSlice';

const NewTeam = v.object({ runvikTeamId: numeric });

const badgeOf = (teamName: string, uri: string | null | undefined) =>
  uri ? { uri, fileName: `${teamName}_teamBadge.jpg` } : undefined;

/** `created` is the server's answer or, if that was lost, the new team that was found on the server. */
const showNewTeam =
  (created: unknown): AppThunk =>
  (dispatch) => {
    // A user who left the screen during the save would find the name there, and might create a second team.
    dispatch(destroy('createTeamForm'));
    const team = parseData(NewTeam, created);
    if (team) {
      dispatch(updateActiveSquad(team.runvikTeamId, WHOLE_TEAM));
      dispatch(updateTeamProfileSelected(true));
    }
  };

/** `imageUri`: the badge's file, or null for a team without one. */
export const createTeam =
  (teamName: string, imageUri: string | null): AppThunk<Promise<boolean>> =>
  (dispatch, getState) => {
    const idsBefore = getState().teams.teams.map(({ runvikTeamId }) => runvikTeamId);
    const badge = badgeOf(teamName, imageUri);
    const create = (api: Api) =>
      createOnce({
        key: `${TEAMS} ${teamName}`,
        create: async () => readAnswer(NewTeam, await sendForm(api, TEAMS, { teamName }, { badge })),
        findCreated: async () =>
          (await fetchTeams(api)).find(
            (team) => team.teamName.trim() === teamName.trim() && !idsBefore.includes(team.runvikTeamId),
          ),
      });
    return dispatch(changeTeams(create, showNewTeam));
  };

/** `imageUri`: the new badge's file, null for one that was removed, undefined for one that stays. */
export const updateTeam = (runvikTeamId: number, teamName: string, imageUri: string | null | undefined) =>
  changeTeams((api) =>
    sendForm(
      api,
      UPDATE_TEAM({ runvikTeamId }),
      { _method: 'PATCH', teamName, ...(imageUri === null && { removeBadge: 'true' }) },
      { badge: badgeOf(teamName, imageUri), retryPolicy: 'repeat' },
    ),
  );

export const deleteTeam = (runvikTeamId: number) =>
  ensureRemoved(
    changeTeams((api) => api.delete(DELETE_TEAM({ runvikTeamId }), RETRY_IF_UNANSWERED)),
    selectIsTeamGone(runvikTeamId),
  );
