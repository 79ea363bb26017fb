import * as v from 'valibot';
import { DELETE_TEAM, TEAMS, UPDATE_TEAM } from '@/core/api/endpoints';
import { withBody } from '@/core/api/withBody';
import { check } from '@/core/data/check';
import { numeric } from '@/core/data/readers';
import type { AppThunk } from '@/core/store/AppThunk';
import { changeTeam, sendForm } from '@/teams/changeTeam';
import { updateActiveSquad, updateTeamProfileSelected } from '@/teams/selection';
import { WHOLE_TEAM } from '@/teams/squadsOfTeam';

const NewTeam = v.object({ runvikTeamId: numeric });

const badgeOf = (teamName: string, uri: string) => ({ uri, fileName: `${teamName}_teamBadge.jpg` });

const showNewTeam =
  (data: unknown): AppThunk =>
  (dispatch) => {
    const team = check(NewTeam, data);
    if (team) {
      dispatch(updateActiveSquad(team.runvikTeamId, WHOLE_TEAM));
      dispatch(updateTeamProfileSelected(true));
    }
  };

/** `imageUri`: the badge's file, or null for a team without one. */
export const createTeam = (teamName: string, imageUri: string | null) =>
  changeTeam(
    (api) => withBody(sendForm(api, TEAMS, { teamName }, imageUri ? badgeOf(teamName, imageUri) : null)),
    {
      select: ({ data }) => showNewTeam(data),
    },
  );

/** `imageUri`: the new badge's file, null for one that was removed, undefined for one that stays. */
export const updateTeam = (runvikTeamId: number, teamName: string, imageUri: string | null | undefined) =>
  changeTeam((api) =>
    sendForm(
      api,
      UPDATE_TEAM({ runvikTeamId }),
      { _method: 'PATCH', teamName, ...(imageUri === null && { removeBadge: 'true' }) },
      imageUri ? badgeOf(teamName, imageUri) : null,
    ),
  );

export const deleteTeam = (runvikTeamId: number) =>
  changeTeam((api) => api.delete(DELETE_TEAM({ runvikTeamId })));
