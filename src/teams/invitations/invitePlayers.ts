import {
  DELETE_TEAM_INVITE,
  INVITE_PLAYERS_TO_TEAM,
  RESEND_TEAM_INVITE,
  TEAM_ACCEPT_JOIN_REQUEST,
  TEAM_REJECT_JOIN_REQUEST,
  TRACK_SQUAD_INVITE_CHANNEL,
} from '@/core/api/endpoints';
import { sendChange } from '@/core/api/sendChange';
import { logError } from '@/core/log';
import { router } from '@/core/router/router';
import type { AppThunk } from '@/core/store/AppThunk';
import { changeTeam } from '@/teams/changeTeam';
import { updateActiveSquad } from '@/teams/selection';
import type { Squad } from '@/teams/Team';

export const resendTeamInvite = (runvikTeamId: number, runvikTeamUserId: number) =>
  sendChange((api) => api.post(RESEND_TEAM_INVITE({ runvikTeamId, runvikTeamUserId })));

export const deleteTeamInvite = (runvikTeamId: number, runvikTeamUserId: number) =>
  changeTeam((api) => api.delete(DELETE_TEAM_INVITE({ runvikTeamId, runvikTeamUserId })));

/** Lets in who has asked to join. */
export const acceptJoinRequest = (runvikTeamId: number, runvikTeamUserId: number) =>
  changeTeam((api) => api.put(TEAM_ACCEPT_JOIN_REQUEST, { runvikTeamId, runvikTeamUserId }));

export const rejectJoinRequest = (runvikTeamId: number, runvikTeamUserId: number) =>
  changeTeam((api) => api.put(TEAM_REJECT_JOIN_REQUEST, { runvikTeamId, runvikTeamUserId }));

const showInvited =
  (runvikTeamId: number, { squadId, squadName }: Pick<Squad, 'squadId' | 'squadName'>): AppThunk =>
  (dispatch) => {
    dispatch(updateActiveSquad(runvikTeamId, squadId));
    router.open('invitePlayersToSquadSuccessScreen', { squadName });
  };

/** By e-mail, into a squad or, without one, into the team's default squad. */
export const invitePlayersToTeam = (
  runvikTeamId: number,
  emailsToInvite: readonly string[],
  squad?: Pick<Squad, 'squadId' | 'squadName'>,
) =>
  changeTeam(
    (api) => api.post(INVITE_PLAYERS_TO_TEAM({ runvikTeamId }), { emailsToInvite, squadId: squad?.squadId }),
    { select: squad && (() => showInvited(runvikTeamId, squad)) },
  );

/** By which app a squad's link was sent. Nobody waits for it. */
export const trackSquadInviteChannel =
  (inviteToken: string, channelAppId: string): AppThunk =>
  (_dispatch, _getState, { api }) => {
    api.put(TRACK_SQUAD_INVITE_CHANNEL({ inviteToken }), { channelAppId }).catch(logError);
  };
