import type { Api } from '@/core/api/Api';
import { createOnce } from '@/core/api/changes/createOnce';
import { sendChange } from '@/core/api/changes/sendChange';
import {
  DELETE_TEAM_INVITE,
  INVITE_PLAYERS_TO_TEAM,
  RESEND_TEAM_INVITE,
  TEAM_ACCEPT_JOIN_REQUEST,
  TEAM_REJECT_JOIN_REQUEST,
  TRACK_SQUAD_INVITE_CHANNEL,
} from '@/core/api/endpoints';
import { router } from '@/core/router/router';
import type { AppThunk } from '@/core/store/AppThunk';
import { updateActiveSquad } from '@/teams/selection';
import type { Squad, Team } from '@/teams/Team';
import { changeTeams, fetchTeams } from '@/teams/teamRequests';

export const resendTeamInvite = (runvikTeamId: number, runvikTeamUserId: number) =>
  sendChange((api) => api.post(RESEND_TEAM_INVITE({ runvikTeamId, runvikTeamUserId })));

export const deleteTeamInvite = (runvikTeamId: number, runvikTeamUserId: number) =>
  changeTeams((api) => api.delete(DELETE_TEAM_INVITE({ runvikTeamId, runvikTeamUserId })));

/** A join request can be answered only once: if a repeated answer is refused, the first one has succeeded. */
const answerJoinRequest = (path: string) => (runvikTeamId: number, runvikTeamUserId: number) =>
  changeTeams((api) => api.put(path, { runvikTeamId, runvikTeamUserId }, { retryPolicy: 'repeatUntilGone' }));

export const acceptJoinRequest = answerJoinRequest(TEAM_ACCEPT_JOIN_REQUEST);

export const rejectJoinRequest = answerJoinRequest(TEAM_REJECT_JOIN_REQUEST);

const showInviteSuccess =
  (runvikTeamId: number, { squadId, squadName }: Pick<Squad, 'squadId' | 'squadName'>): AppThunk =>
  (dispatch) => {
    dispatch(updateActiveSquad(runvikTeamId, squadId));
    router.open('invitePlayersToSquadSuccessScreen', { squadName });
  };

/**
 * Invites players by e-mail into the given squad, or else into the team's default squad. No screen offers this yet:
 * players are invited by a squad's link.
 */
export const invitePlayersToTeam =
  (
    runvikTeamId: number,
    emailsToInvite: readonly string[],
    squad?: Pick<Squad, 'squadId' | 'squadName'>,
  ): AppThunk<Promise<boolean>> =>
  (dispatch, getState) => {
    const path = INVITE_PLAYERS_TO_TEAM({ runvikTeamId });
    const invitation = { emailsToInvite, squadId: squad?.squadId };
    const invitedEmails = (teams: readonly Pick<Team, 'runvikTeamId' | 'pendingInvites'>[]) =>
      teams
        .filter((team) => team.runvikTeamId === runvikTeamId)
        .flatMap(({ pendingInvites }) => pendingInvites.map(({ inviteEmail }) => inviteEmail));
    const invitedBefore = invitedEmails(getState().teams.teams);
    const newEmails = emailsToInvite.filter((email) => !invitedBefore.includes(email));
    const invite = (api: Api) =>
      createOnce({
        key: `${path} ${JSON.stringify(invitation)}`,
        create: () => api.post(path, invitation),
        findCreated: async () => {
          // Players who were invited before don't show whether this invitation has arrived.
          const invited = invitedEmails(await fetchTeams(api));
          const hasArrived = newEmails.length > 0 && newEmails.every((email) => invited.includes(email));
          return hasArrived ? invited : undefined;
        },
      });
    const showSuccess = squad && (() => showInviteSuccess(runvikTeamId, squad));
    return dispatch(changeTeams(invite, showSuccess));
  };

/** Reports by which app a squad's link was sent. Callers need not wait for it. */
export const trackSquadInviteChannel = (inviteToken: string, channelAppId: string) =>
  sendChange((api) => api.put(TRACK_SQUAD_INVITE_CHANNEL({ inviteToken }), { channelAppId }));
