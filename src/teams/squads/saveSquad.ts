import * as v from 'valibot';
import type { Api } from '@/core/api/Api';
import { readAnswer } from '@/core/api/answers/readAnswer';
import { createOnce } from '@/core/api/changes/createOnce';
import { CREATE_SQUAD, DELETE_SQUAD, UPDATE_SQUAD } from '@/core/api/endpoints';
import { parseData } from '@/core/data/parseData';
import { numeric } from '@/core/data/schemas';
import type { AppThunk } from '@/core/store/AppThunk';
import { checkIfGoneOnServer } from '@/teams/loadTeams';
import { updateActiveSquad } from '@/teams/selection';
import { WHOLE_TEAM } from '@/teams/squadsOfTeam';
import type { Squad, Team } from '@/teams/Team';
import { changeTeams, fetchTeams, RETRY_IF_UNANSWERED, sendForm } from '@/teams/teamRequests';
import { selectIsSquadGone, selectIsTeamGone } from '@/teams/teamsSlice';

const NewSquad = v.object({ squadId: numeric });

/** A form has no booleans: all its fields are texts. */
const asDigit = (isOn: boolean) => (isOn ? '1' : '0');

/** `created` is the server's answer or, if that was lost, the new squad that was found on the server. */
const showNewSquad =
  (runvikTeamId: number, created: unknown): AppThunk =>
  (dispatch) => {
    const squad = parseData(NewSquad, created);
    if (squad) {
      dispatch(updateActiveSquad(runvikTeamId, squad.squadId));
    }
  };

/** Creates a squad. Anybody who has its link can join without approval. */
export const createSquad =
  (runvikTeamId: number, squadName: string): AppThunk<Promise<boolean>> =>
  (dispatch, getState) => {
    const path = CREATE_SQUAD({ runvikTeamId });
    const squadsOf = (teams: readonly Pick<Team, 'runvikTeamId' | 'squads'>[]) =>
      teams.filter((team) => team.runvikTeamId === runvikTeamId).flatMap(({ squads }) => squads);
    const idsBefore = squadsOf(getState().teams.teams).map(({ squadId }) => squadId);
    const create = (api: Api) =>
      createOnce({
        key: `${path} ${squadName}`,
        create: async () =>
          readAnswer(
            NewSquad,
            await sendForm(api, path, {
              squadName,
              isSquadPrivate: asDigit(false),
              needCoachApproval: asDigit(false),
            }),
          ),
        findCreated: async () =>
          squadsOf(await fetchTeams(api)).find(
            (squad) => squad.squadName.trim() === squadName.trim() && !idsBefore.includes(squad.squadId),
          ),
      });
    return dispatch(changeTeams(create, (created) => showNewSquad(runvikTeamId, created)));
  };

/** Renames a squad and keeps its other settings. */
export const updateSquad = (
  runvikTeamId: number,
  { squadId, isPrivate, needCoachApproval }: Squad,
  squadName: string,
) =>
  changeTeams((api) =>
    sendForm(
      api,
      UPDATE_SQUAD({ runvikTeamId, squadId }),
      {
        _method: 'PATCH',
        squadName,
        isSquadPrivate: asDigit(isPrivate),
        needCoachApproval: asDigit(needCoachApproval),
      },
      { retryPolicy: 'repeat' },
    ),
  );

/** Deletes a squad. Its players stay in the team, which is then shown as a whole. */
export const deleteSquad =
  (runvikTeamId: number, squadId: number): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const showWholeTeam = () => updateActiveSquad(runvikTeamId, WHOLE_TEAM);
    const path = DELETE_SQUAD({ runvikTeamId, squadId });
    const remove = changeTeams((api) => api.delete(path, RETRY_IF_UNANSWERED), showWholeTeam);
    if (await dispatch(remove)) {
      return true;
    }
    // The server also refuses to delete a squad that another phone has deleted.
    const isGone = await dispatch(checkIfGoneOnServer(selectIsSquadGone(squadId)));
    // If the team is deleted too, there is no whole team to show.
    if (isGone && !selectIsTeamGone(runvikTeamId)(getState())) {
      dispatch(showWholeTeam());
    }
    return isGone;
  };
