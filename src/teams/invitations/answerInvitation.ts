import type { Api } from '@/core/api/Api';
import { sendChange } from '@/core/api/changes/sendChange';
import { TEAM_INVITE } from '@/core/api/endpoints';
import type { AppThunk } from '@/core/store/AppThunk';
import { getTeams } from '@/teams/loadTeams';
import { updateActiveSquad, updateTeamProfileSelected } from '@/teams/selection';
import { isPlayerInTeam } from '@/teams/squadsOfTeam';
import { changeTeams } from '@/teams/teamRequests';
import type { TeamInviteInfo } from './TeamInviteInfo';

/** Whether the owner has to approve first. With an invitation by e-mail they have done so already. */
export const needsApproval = ({ isPublicToken, needCoachApproval }: TeamInviteInfo) =>
  isPublicToken && needCoachApproval;

const showJoinedTeam =
  ({ runvikTeamId, squadId }: TeamInviteInfo): AppThunk =>
  (dispatch) => {
    dispatch(updateActiveSquad(runvikTeamId, squadId));
    dispatch(updateTeamProfileSelected(true));
  };

/** Joins the team, or asks its owner for approval. Resolves to true when the server has accepted that. */
export const acceptTeamInvite =
  (inviteToken: string, invitation: TeamInviteInfo): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { isPublicToken } = invitation;
    const isPrivate = getState().userData.isRunvikTeamPrivate;
    // An invitation by e-mail can be used only once: if a repeated request is refused, the first one has succeeded.
    const join = (api: Api) =>
      api.put(TEAM_INVITE({ inviteToken }), { isPrivate, isPublicToken }, { retryPolicy: 'repeatUntilGone' });
    if (needsApproval(invitation)) {
      return dispatch(sendChange(join));
    }
    if (await dispatch(changeTeams(join, () => showJoinedTeam(invitation)))) {
      return true;
    }
    // The server also refuses a player who is in the team already.
    await dispatch(getTeams());
    const hasJoined = isPlayerInTeam(invitation.runvikTeamId, getState().teams.teams);
    if (hasJoined) {
      dispatch(showJoinedTeam(invitation));
    }
    return hasJoined;
  };

export const rejectTeamInvite = (inviteToken: string) =>
  sendChange((api) => api.delete(TEAM_INVITE({ inviteToken })));
