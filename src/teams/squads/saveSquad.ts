import * as v from 'valibot';
import { CREATE_SQUAD, DELETE_SQUAD, UPDATE_SQUAD } from '@/core/api/endpoints';
import { withBody } from '@/core/api/withBody';
import { check } from '@/core/data/check';
import { numeric } from '@/core/data/readers';
import type { AppThunk } from '@/core/store/AppThunk';
import { changeTeam, sendForm } from '@/teams/changeTeam';
import { updateActiveSquad } from '@/teams/selection';
import { WHOLE_TEAM } from '@/teams/squadsOfTeam';
import type { Squad } from '@/teams/Team';

const NewSquad = v.object({ squadId: numeric });

const asDigit = (isOn: boolean) => (isOn ? '1' : '0');

const showNewSquad =
  (runvikTeamId: number, data: unknown): AppThunk =>
  (dispatch) => {
    const squad = check(NewSquad, data);
    if (squad) {
      dispatch(updateActiveSquad(runvikTeamId, squad.squadId));
    }
  };

/** Whoever has the new squad's link can join without approval. */
export const createSquad = (runvikTeamId: number, squadName: string) =>
  changeTeam(
    (api) =>
      withBody(
        sendForm(api, CREATE_SQUAD({ runvikTeamId }), {
          squadName,
          isSquadPrivate: asDigit(false),
          needCoachApproval: asDigit(false),
        }),
      ),
    { select: ({ data }) => showNewSquad(runvikTeamId, data) },
  );

/** Renames a squad and keeps its other settings. */
export const updateSquad = (
  runvikTeamId: number,
  { squadId, isPrivate, needCoachApproval }: Squad,
  squadName: string,
) =>
  changeTeam((api) =>
    sendForm(api, UPDATE_SQUAD({ runvikTeamId, squadId }), {
      _method: 'PATCH',
      squadName,
      isSquadPrivate: asDigit(isPrivate),
      needCoachApproval: asDigit(needCoachApproval),
    }),
  );

/** Its players stay in the team. */
export const deleteSquad = (runvikTeamId: number, squadId: number) =>
  changeTeam((api) => api.delete(DELETE_SQUAD({ runvikTeamId, squadId })), {
    select: () => updateActiveSquad(runvikTeamId, WHOLE_TEAM),
  });
