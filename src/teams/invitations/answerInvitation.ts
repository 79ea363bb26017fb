import { TEAM_INVITE } from '@/core/api/endpoints';
import { sendChange } from '@/core/api/sendChange';
import type { AppThunk } from '@/core/store/AppThunk';
import { changeTeam } from '@/teams/changeTeam';
import { updateActiveSquad, updateTeamProfileSelected } from '@/teams/selection';
import type { TeamInviteInfo } from './TeamInviteInfo';

/** Whether the owner has to approve first. With an invitation by e-mail they have done so already. */
export const needsApproval = ({ isPublicToken, needCoachApproval }: TeamInviteInfo) =>
  isPublicToken && needCoachApproval;

/** Joins the team, or asks its owner to be let in. Resolves to true when the server has taken it. */
export const acceptTeamInvite =
  (inviteToken: string, invitation: TeamInviteInfo): AppThunk<Promise<boolean>> =>
  (dispatch, getState) => {
    const { runvikTeamId, squadId, isPublicToken } = invitation;
    const isPrivate = getState().userData.isRunvikTeamPrivate;
    const showTeam = (): AppThunk => () => {
      dispatch(updateActiveSquad(runvikTeamId, squadId));
      dispatch(updateTeamProfileSelected(true));
    };
    return dispatch(
      changeTeam((api) => api.put(TEAM_INVITE({ inviteToken }), { isPrivate, isPublicToken }), {
        select: needsApproval(invitation) ? undefined : showTeam,
      }),
    );
  };

export const rejectTeamInvite = (inviteToken: string) =>
  sendChange((api) => api.delete(TEAM_INVITE({ inviteToken })));
