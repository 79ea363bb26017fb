import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';
import { createAppStore } from '@/app/createAppStore';
import { openScheduler } from '@/calendar/schedule/openScheduler';
import {
  CREATE_SQUAD,
  DELETE_SQUAD,
  DELETE_TEAM,
  DELETE_TEAM_INVITE,
  GET_TEAM_TRENDS,
  INVITE_PLAYERS_TO_TEAM,
  MOVE_PLAYER_SQUAD,
  MOVE_PLAYERS_TO_SQUAD,
  REMOVE_PLAYER_FROM_TEAM,
  TEAM_ACCEPT_JOIN_REQUEST,
  TEAM_INVITE,
  TEAM_INVITE_INFO,
  TEAM_PRIVACY,
  TEAMS,
  UPDATE_SQUAD,
  UPDATE_TEAM,
} from '@/core/api/endpoints';
import { router } from '@/core/router/router';
import { changeCurrentSession } from '@/core/session/session';
import { SET_USER_DATA } from '@/core/user/userDataSlice';
import { answerDialog, shownDialog } from '@/platform/memory/systemDialog';
import { acceptJoinRequest, deleteTeamInvite, invitePlayersToTeam } from '@/teams/invitations/invitePlayers';
import { getTeams, getTeamTrends } from '@/teams/loadTeams';
import { movePlayersToSquad, movePlayerToSquad, removePlayerFromTeam } from '@/teams/members/moveMembers';
import { setTeamPrivacy } from '@/teams/privacy/savePrivacy';
import { createSquad, deleteSquad, updateSquad } from '@/teams/squads/saveSquad';
import { WHOLE_TEAM } from '@/teams/squadsOfTeam';
import { createTeam, deleteTeam, updateTeam } from '@/teams/team/saveTeam';
import { MyTeams } from '@/teams/teamProfile/MyTeams';
import { useTeamsLoad } from '@/teams/teamProfile/useTeamsLoad';
import { ACTIVE_SQUAD_CHANGED, selectActiveSquad } from '@/teams/teamsSlice';
import { TeamTrendPanel } from '@/teams/trends/TeamTrendPanel';
import { TEAM_TRENDS_RECEIVED } from '@/teams/trends/teamTrendsSlice';
import { coach, tester } from '../../../local-server/data/accounts';
import { startObservedServer } from '../../../local-server/startObservedServer';
import { defaultSquadIdOf, teamsOf } from '../../../local-server/Teams';
import { CreateTeamScreen } from './CreateTeamScreen';
import { SquadPlayerSelectionScreen } from './SquadPlayerSelectionScreen';
import { TeamInvitationResponseScreen } from './TeamInvitationResponseScreen';
import { TeamPrivacyScreen } from './TeamPrivacyScreen';
import { TeamSelectScreen } from './TeamSelectScreen';
import { TeamTrendSquadSelectScreen } from './TeamTrendSquadSelectScreen';

let server: Awaited<ReturnType<typeof startObservedServer>>;
let replace: jest.SpyInstance;

beforeEach(async () => {
  server = await startObservedServer();
  changeCurrentSession(server.state.newToken(tester));
  replace = jest.spyOn(router, 'replace').mockImplementation();
});

afterEach(async () => {
  replace.mockRestore();
  changeCurrentSession(null);
  await server.close();
});

const storeOfTester = () => {
  const store = createAppStore();
  store.dispatch(SET_USER_DATA({ userId: tester.userId, playerId: tester.playerId }));
  return store;
};

const show = (element: ReactElement, store = storeOfTester()) => {
  render(element, { wrapper: ({ children }) => <Provider store={store}>{children}</Provider> });
  return store;
};

const press = (text: string) => fireEvent.press(screen.getByText(text));

test('a team that could not be created keeps its name for another try, and two taps create one', async () => {
  const store = show(<CreateTeamScreen />);
  fireEvent.changeText(screen.getByTestId('createTeamScreenName'), 'Tarnbeck');
  server.answerNext(TEAMS, 503);
  press('CONTINUE');
  await waitFor(() => expect(shownDialog()?.message).toMatch(/could not be saved/));
  answerDialog('OK');
  expect(replace).not.toHaveBeenCalled();
  screen.getByDisplayValue('Tarnbeck');

  press('CONTINUE');
  press('CONTINUE');
  // There is still only one team when the coach leaves and comes back before the server has answered.
  screen.unmount();
  show(<CreateTeamScreen />, store);
  press('CONTINUE');
  await waitFor(() => expect(replace).toHaveBeenCalledWith('createTeamSuccessScreen'));
  expect(
    teamsOf(server.state)
      .ofUser(tester)
      .map(({ teamName }) => teamName),
  ).toEqual(['Tarnbeck']);
});

test('when the coach leaves before the new team exists, the form forgets its name, so that no second team is created', async () => {
  const store = show(<CreateTeamScreen />);
  fireEvent.changeText(screen.getByTestId('createTeamScreenName'), 'Tarnbeck');
  press('CONTINUE');
  screen.unmount();
  show(<CreateTeamScreen />, store);
  await waitFor(() => expect(store.getState().teams.teams).toHaveLength(1));
  await waitFor(() => expect(screen.queryByDisplayValue('Tarnbeck')).toBeNull());
  expect(replace).not.toHaveBeenCalled();
});

const TeamsTab = () => <MyTeams load={useTeamsLoad(1)} />;

test('a team, a squad or an invitation whose answer was lost is found again, and not created twice', async () => {
  const store = storeOfTester();
  server.answerNext(TEAMS, 'lost');
  expect(await store.dispatch(createTeam('Tarnbeck', null))).toBe(true);
  const teams = teamsOf(server.state).ofUser(tester);
  expect(teams).toHaveLength(1);
  const runvikTeamId = teams[0]?.runvikTeamId ?? 0;

  server.answerNext(CREATE_SQUAD({ runvikTeamId }), 'lost');
  server.answerNext(TEAMS, 500);
  expect(await store.dispatch(createSquad(runvikTeamId, 'Keepers'))).toBe(false);
  expect(await store.dispatch(createSquad(runvikTeamId, 'Keepers'))).toBe(true);
  expect(selectActiveSquad(store.getState())?.squadName).toBe('Keepers');

  server.answerNext(INVITE_PLAYERS_TO_TEAM({ runvikTeamId }), 'lost');
  server.answerNext(TEAMS, 500);
  const invite = invitePlayersToTeam(runvikTeamId, ['new@runvik.example']);
  expect([await store.dispatch(invite), await store.dispatch(invite)]).toEqual([false, true]);
  expect(server.state.mails).toHaveLength(1);

  // If an answer without the new squad's id were accepted, the next players would join another squad.
  server.editAnswers(CREATE_SQUAD({ runvikTeamId }), () => ({}));
  expect(await store.dispatch(createSquad(runvikTeamId, 'Wings'))).toBe(true);
  expect(selectActiveSquad(store.getState())?.squadName).toBe('Wings');
  expect(teams[0]?.squads.map(({ squadName }) => squadName)).toEqual([expect.anything(), 'Keepers', 'Wings']);
});

test('a change counts as saved if only its answer was lost, and as failed if the server did not make it', async () => {
  changeCurrentSession(server.state.newToken(coach));
  const store = storeOfTester();
  await store.dispatch(getTeams());
  const [team] = store.getState().teams.teams;
  const [from, to] = team?.squads.filter(({ squadId }) => squadId !== WHOLE_TEAM) ?? [];
  const [mate, other] = from?.players.slice(2).map(({ playerID }) => playerID) ?? [];
  const [request, invite] = [team?.pendingRequests[0], team?.pendingInvites[0]];
  if (!team || !to || !mate || !other || !request || !invite) throw new Error('Test data is missing.');
  const { runvikTeamId } = team;
  const { squadId } = to;
  const invited = { runvikTeamId, runvikTeamUserId: invite.runvikTeamUserId };
  const changes = [
    [UPDATE_TEAM({ runvikTeamId }), updateTeam(runvikTeamId, 'Kestrels', undefined)],
    [UPDATE_SQUAD({ runvikTeamId, squadId }), updateSquad(runvikTeamId, to, 'Under 21')],
    [
      MOVE_PLAYER_SQUAD({ runvikTeamId, squadId, playerId: mate }),
      movePlayerToSquad(runvikTeamId, squadId, mate),
    ],
    [
      MOVE_PLAYERS_TO_SQUAD({ runvikTeamId, squadId }),
      movePlayersToSquad(runvikTeamId, squadId, [mate, other]),
    ],
    [REMOVE_PLAYER_FROM_TEAM({ runvikTeamId, playerId: mate }), removePlayerFromTeam(runvikTeamId, mate)],
    [TEAM_ACCEPT_JOIN_REQUEST, acceptJoinRequest(runvikTeamId, request.runvikTeamUserId)],
    [DELETE_TEAM_INVITE(invited), deleteTeamInvite(runvikTeamId, invite.runvikTeamUserId)],
    [TEAM_PRIVACY({ runvikTeamId }), setTeamPrivacy(runvikTeamId, true)],
    [DELETE_SQUAD({ runvikTeamId, squadId }), deleteSquad(runvikTeamId, squadId)],
    [DELETE_TEAM({ runvikTeamId }), deleteTeam(runvikTeamId)],
  ] as const;
  for (const [path, change] of changes) {
    server.answerNext(path, 500, 500, 'lost');
    expect([path, await store.dispatch(change), await store.dispatch(change)]).toEqual([path, false, true]);
  }
  expect(store.getState().teams.teams).toEqual([]);
});

test('a user without a team can create one, even if the server then sends no list of teams', async () => {
  server.editAnswers(TEAMS, () => ({}));
  show(<TeamsTab />);
  await screen.findByText('Build your team');
});

test('a user whose new team could not be loaded is not asked to create one', async () => {
  const store = show(<TeamsTab />);
  await waitFor(() => screen.getByText('Build your team'));
  server.answerNext(TEAMS, 200, 500);
  await act(async () => {
    expect(await store.dispatch(createTeam('Tarnbeck', null))).toBe(true);
  });
  expect(screen.queryByText('Build your team')).toBeNull();
  await waitFor(() => screen.getAllByText('TARNBECK'));
});

test('players join the squad for which the screen was opened, and the screen says when that squad or its team is deleted', async () => {
  const store = storeOfTester();
  await store.dispatch(createTeam('Tarnbeck', null));
  const [team] = teamsOf(server.state).ofUser(tester);
  if (!team) throw new Error('The team should exist.');
  const { runvikTeamId } = team;
  server.answerNext(TEAMS, 500);
  await store.dispatch(createSquad(runvikTeamId, 'Keepers'));
  const [defaultSquad, keepers] = team.squads.map(({ squadId }) => squadId);
  show(<SquadPlayerSelectionScreen />, store);
  // A squad that is not loaded yet does not count as deleted. The coach can invite players once it is loaded.
  screen.getByText('Ines Falk');
  await screen.findByText('INVITE NEW TEAMMATES');
  act(() => {
    store.dispatch(ACTIVE_SQUAD_CHANGED({ runvikTeamId, squadId: defaultSquad ?? 0 }));
  });
  press('Ines Falk');
  press('DONE');
  await waitFor(() => expect(team.members).toEqual([{ userId: tester.userId, squadId: keepers }]));
  await waitFor(() => expect(screen.getByRole('checkbox')).toBeEnabled());

  teamsOf(server.state).deleteSquad(team, keepers ?? 0);
  press('DONE');
  await screen.findByText('This squad is no longer available.');
  await waitFor(() => press('SELECT SQUAD'));
  expect(shownDialog()).toBeUndefined();
  expect(replace).toHaveBeenCalledWith('profileSquadSelectScreen');

  teamsOf(server.state).delete(team);
  await act(() => store.dispatch(getTeams()));
  await screen.findByText('This team is no longer available.');
});

test.each([
  ['the screen of a team', <TeamPrivacyScreen key="privacy" />, 'SQUAD PRIVACY'],
  [
    'the list of squads',
    <TeamTrendSquadSelectScreen key="squads" selectedSquadId={0} onSquadSelected={() => {}} />,
    'Under 23',
  ],
])('%s offers to try again when the teams could not be loaded', async (_name, element, content) => {
  changeCurrentSession(server.state.newToken(coach));
  server.answerNext(TEAMS, 500);
  show(element);
  fireEvent.press(await screen.findByText('Try again'));
  await screen.findByText(content);
  expect(screen.queryByText('Try again')).toBeNull();
});

test('a list with a damaged team shows the other teams, and offers another try', async () => {
  changeCurrentSession(server.state.newToken(coach));
  server.editAnswers<{ teams: object[] }>(TEAMS, ({ teams }) => ({ teams: [...teams, {}] }));
  show(<TeamSelectScreen />);
  await screen.findByText('Try again');
  screen.getByRole('radio', { name: 'Kestrel Park' });
  server.answerNormally();
  press('Try again');
  await waitFor(() => expect(screen.queryByText('Try again')).toBeNull());
});

test('trends that were loaded before the team was there are loaded again', async () => {
  changeCurrentSession(server.state.newToken(coach));
  const store = storeOfTester();
  await store.dispatch(getTeams());
  store.dispatch(TEAM_TRENDS_RECEIVED({ sessionCount: 2, trends: {} }));
  show(<TeamTrendPanel />, store);
  expect(screen.queryByText(/^Upload sessions/)).toBeNull();
  await screen.findByLabelText(/^Avg\. Distance/);
});

test('a squad whose sessions are too old for a trend sees a hint to upload sessions, and no error', async () => {
  changeCurrentSession(server.state.newToken(coach));
  server.editAnswers<object>(GET_TEAM_TRENDS, (answer) => ({ ...answer, trends: {} }));
  const store = storeOfTester();
  await Promise.all([store.dispatch(getTeams()), store.dispatch(getTeamTrends())]);
  show(<TeamTrendPanel />, store);
  await screen.findByText(/^Upload sessions/);
  expect(screen.queryByText('Try again')).toBeNull();
});

test('an invite that was removed on another phone leaves the list when it could not be sent again', async () => {
  changeCurrentSession(server.state.newToken(coach));
  const store = storeOfTester();
  await store.dispatch(getTeams());
  show(<MyTeams load={{ status: 'arrived', tryAgain: () => {} }} />, store);
  const [team] = teamsOf(server.state).ofUser(coach);
  if (team) team.invites = [];

  fireEvent.press(screen.getByLabelText(/^More options: sinead/));
  answerDialog('Resend invite');
  await waitFor(() => expect(screen.queryByText(/^sinead/)).toBeNull());
  answerDialog('OK');
});

test('a user who may own a team is asked whose schedule to plan', async () => {
  const open = jest.spyOn(router, 'open').mockImplementation();
  const store = storeOfTester();
  store.dispatch(openScheduler());
  await store.dispatch(getTeams());
  store.dispatch(openScheduler());
  expect(open.mock.calls.map(([scene]) => scene)).toEqual(['squadScheduler', 'scheduler']);
  open.mockRestore();
});

/** The token in the link of a squad that anybody may join without approval. */
const publicInviteToken = () => {
  const [team] = teamsOf(server.state).ofUser(coach);
  return team?.squads.find(({ needCoachApproval }) => !needCoachApproval)?.inviteToken ?? '';
};

test('an invitation that could not be loaded is not called expired, and the user is told when joining has failed', async () => {
  const inviteToken = publicInviteToken();
  // Load balancers answer 403 as well.
  server.answerNext(TEAM_INVITE_INFO({ inviteToken }), 'page', 403);
  show(<TeamInvitationResponseScreen inviteToken={inviteToken} />);
  await waitFor(() => screen.getByText('Try again'));
  press('Try again');
  await waitFor(() => expect(server.requestsTo(TEAM_INVITE_INFO({ inviteToken }))).toHaveLength(2));
  await waitFor(() => screen.getByText('Try again'));
  expect(screen.queryByText(/expired/)).toBeNull();
  press('Try again');
  await waitFor(() => screen.getByText('JOIN TEAM'));
  screen.getByText('UNDER 23');

  server.answerNext(TEAM_INVITE({ inviteToken }), 500, 500, 'lost');
  press('JOIN TEAM');
  await waitFor(() => expect(shownDialog()?.message).toMatch(/couldn't join the team/));
  answerDialog('OK');
  expect(replace).not.toHaveBeenCalled();
  press('JOIN TEAM');
  await waitFor(() =>
    expect(replace).toHaveBeenCalledWith('joinTeamSuccessScreen', { isPendingToJoin: false }),
  );
  // The user is a member now, but was not when they opened the invitation.
  expect(screen.queryByText(/already a member/)).toBeNull();
});

test('a player who was removed from the team can join again, even if the phone has not heard of the removal', async () => {
  const [team] = teamsOf(server.state).ofUser(coach);
  if (!team) throw new Error('The coach should have a team.');
  const store = storeOfTester();
  teamsOf(server.state).join(team, tester.userId, defaultSquadIdOf(team));
  await store.dispatch(getTeams());
  teamsOf(server.state).leave(team, tester.userId);

  server.answerNext(TEAMS, 400);
  show(<TeamInvitationResponseScreen inviteToken={publicInviteToken()} />, store);
  fireEvent.press(await screen.findByText('Try again'));
  await screen.findByText('JOIN TEAM');
});

test('an invitation stays open until the server has saved that it was declined', async () => {
  const [team] = teamsOf(server.state).ofUser(coach);
  if (!team) throw new Error('The coach should have a team.');
  const { inviteToken } = teamsOf(server.state).invite(team, tester.email, team.squads[0]?.squadId ?? 0);
  show(<TeamInvitationResponseScreen inviteToken={inviteToken} />);
  const decline = async () => {
    press('DECLINE');
    await waitFor(() => expect(shownDialog()?.title).toBe('Decline'));
    answerDialog('OK');
  };

  await screen.findByText('DECLINE');
  server.answerNext(TEAM_INVITE({ inviteToken }), 400);
  await decline();
  await waitFor(() => expect(shownDialog()?.message).toMatch(/could not be saved/));
  answerDialog('OK');
  expect(replace).not.toHaveBeenCalled();

  await decline();
  await waitFor(() => expect(replace).toHaveBeenCalledWith('profileScreen'));
  expect(teamsOf(server.state).findInvitation(inviteToken)).toBeUndefined();

  // The invitation is gone from the server, as if the coach had withdrawn it.
  press('JOIN TEAM');
  await screen.findByText(/expired/);
  expect(shownDialog()?.message).toMatch(/couldn't join the team/);
});

test('an invitation counts as expired when the server sends an empty answer', async () => {
  const inviteToken = publicInviteToken();
  server.answerNext(TEAM_INVITE_INFO({ inviteToken }), 'nothing');
  show(<TeamInvitationResponseScreen inviteToken={inviteToken} />);
  await screen.findByText(/expired/);
});

test.each([
  ['a wrong token', {}, 'unknown', /expired/],
  ['a link that was cut', {}, '..', /expired/],
  ['the demo', { isDemo: true }, undefined, /demo mode/],
  ['a managed account', { userType: 3 }, undefined, /^Sorry, you're already/],
])('%s gets an explanation instead of the invitation', async (_name, user, token, reason) => {
  const store = show(<TeamInvitationResponseScreen inviteToken={token ?? publicInviteToken()} />);
  act(() => {
    store.dispatch(SET_USER_DATA(user));
  });
  await waitFor(() => screen.getByText(reason));
  expect(screen.queryByText('JOIN TEAM')).toBeNull();
});
