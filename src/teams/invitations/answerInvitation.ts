import type { Api } from '@/core/api/Api';
import { isGone } from '@/core/api/answers/RequestFailure';
import { readAnswer } from '@/core/api/answers/readAnswer';
import { sendSurely, WHAT_BECAME_OF_IT } from '@/core/api/changes/makeSure';
import { sendChange } from '@/core/api/changes/sendChange';
import { TEAM_INVITE, TEAM_INVITE_INFO } from '@/core/api/endpoints';
import type { AppThunk } from '@/core/store/AppThunk';
import { changeTeam } from '@/teams/changeTeam';
import { updateActiveSquad, updateTeamProfileSelected } from '@/teams/selection';
import { isPlayerInTeam } from '@/teams/squadsOfTeam';
import { TeamInviteInfo } from './TeamInviteInfo';

/** Whether the owner has to approve first. With an invitation by e-mail they have done so already. */
export const needsApproval = ({ isPublicToken, needCoachApproval }: TeamInviteInfo) =>
  isPublicToken && needCoachApproval;

const askForInvitation = async (api: Api, inviteToken: string) =>
  readAnswer(TeamInviteInfo, await api.plain.get(TEAM_INVITE_INFO({ inviteToken }), WHAT_BECAME_OF_IT));

/** Whether the user has asked to join by this link. */
const isWaiting = async (api: Api, inviteToken: string) =>
  (await askForInvitation(api, inviteToken)).userAlreadyUsedPublicToken;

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
    const join = (api: Api) => api.put(TEAM_INVITE({ inviteToken }), { isPrivate, isPublicToken });
    return dispatch(
      needsApproval(invitation)
        ? changeTeam((api) => sendSurely(join(api), () => isWaiting(api, inviteToken)))
        : changeTeam(join, { isDone: (teams) => isPlayerInTeam(runvikTeamId, teams), select: showTeam }),
    );
  };

export const rejectTeamInvite = (inviteToken: string) =>
  sendChange((api) =>
    sendSurely(api.delete(TEAM_INVITE({ inviteToken })), () =>
      askForInvitation(api, inviteToken).then(() => false, isGone),
    ),
  );
