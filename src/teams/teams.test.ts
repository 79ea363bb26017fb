import { waitFor } from '@testing-library/react-native';
import { createAppStore } from '@/app/createAppStore';
import { MixpanelInstance } from '@/core/analytics/MixpanelInstance';
import {
  DELETE_SQUAD,
  DELETE_TEAM,
  GET_TEAM_TRENDS,
  REMOVE_PLAYER_FROM_TEAM,
  SELECT_SQUAD,
  SESSION_LATEST,
  TEAMS,
  UPDATE_PROFILE_SCREEN_MODE,
  UPDATE_TEAM,
} from '@/core/api/endpoints';
import { AppEventBus, HOME_EXIT, SERVER_CHANGED } from '@/core/events/AppEventBus';
import { router } from '@/core/router/router';
import { changeCurrentSession } from '@/core/session/session';
import { SET_USER_DATA } from '@/core/user/userDataSlice';
import { getProfile } from '@/profile/loadProfile';
import { refreshChangedParts } from '@/tabs/home/loadHome';
import { child, coach, player, tester } from '../../local-server/data/accounts';
import type { Account } from '../../local-server/ServerState';
import { startObservedServer } from '../../local-server/startObservedServer';
import { teamsOf } from '../../local-server/Teams';
import { acceptTeamInvite } from './invitations/answerInvitation';
import { acceptJoinRequest, deleteTeamInvite, invitePlayersToTeam } from './invitations/invitePlayers';
import type { TeamInviteInfo } from './invitations/TeamInviteInfo';
import { getTeams } from './loadTeams';
import { leaveTeam } from './members/leaveTeam';
import { movePlayersToSquad, movePlayerToSquad, removePlayerFromTeam } from './members/moveMembers';
import { setTeamPrivacy, setUserPrivacy } from './privacy/savePrivacy';
import { updateActiveSquad, updateTeamProfileSelected } from './selection';
import { createSquad, deleteSquad, updateSquad } from './squads/saveSquad';
import { WHOLE_TEAM } from './squadsOfTeam';
import { createTeam, deleteTeam, updateTeam } from './team/saveTeam';
import { teamChangedRefreshAllData } from './teamChanged';
import { showTeamPage } from './teamProfile/showTeamPage';
import { selectActiveSquad, selectActiveTeam, selectHasTeamProfile, selectIsTeamShown } from './teamsSlice';

let server: Awaited<ReturnType<typeof startObservedServer>>;
let kestrelPark: NonNullable<ReturnType<ReturnType<typeof teamsOf>['find']>>;

beforeEach(async () => {
  server = await startObservedServer();
  const [team] = teamsOf(server.state).ofUser(coach);
  if (!team) {
    throw new Error('The coach has no team');
  }
  kestrelPark = team;
});

afterEach(async () => {
  changeCurrentSession(null);
  await server.close();
});

/** Signs in on another phone, and loads the user's teams. */
const signIn = async (account: Account) => {
  changeCurrentSession(server.state.newToken(account));
  const store = createAppStore();
  store.dispatch(SET_USER_DATA({ userId: account.userId, playerId: account.playerId }));
  await store.dispatch(getTeams());
  const shown = () => {
    const state = store.getState();
    const squad = selectActiveSquad(state);
    return {
      team: selectActiveTeam(state)?.teamName,
      squad: squad?.squadName,
      players: squad?.players.map(({ displayName }) => displayName),
    };
  };
  return { store, dispatch: store.dispatch, shown };
};

const [firstSquad, secondSquad] = [0, 1];
const squadIdOf = (index: number) => kestrelPark.squads[index]?.squadId ?? 0;

test('an owner can create, rename and delete a team and its squad, and move its players', async () => {
  const { store, dispatch, shown } = await signIn(tester);
  expect(shown().team).toBeUndefined();
  expect(await dispatch(createTeam('Tarn & Söhne', null))).toBe(true);
  expect(shown()).toMatchObject({ team: 'Tarn & Söhne', players: ['Ines Falk'] });
  expect(store.getState().teams.teamProfileSelected).toBe(1);

  const teamId = store.getState().teams.selectedTeamId ?? 0;
  expect(await dispatch(createSquad(teamId, 'Keepers'))).toBe(true);
  expect(shown()).toMatchObject({ squad: 'Keepers', players: [] });
  const squadId = store.getState().teams.selectedSquadId ?? 0;
  await dispatch(movePlayersToSquad(teamId, squadId, [tester.playerId]));
  expect(shown().players).toEqual(['Ines Falk']);
  const squad = selectActiveSquad(store.getState());
  expect(squad && (await dispatch(updateSquad(teamId, squad, 'Hands')))).toBe(true);
  expect(shown().squad).toBe('Hands');

  expect(await dispatch(deleteSquad(teamId, squadId))).toBe(true);
  expect(store.getState().teams.selectedSquadId).toBe(WHOLE_TEAM);
  expect(selectActiveTeam(store.getState())?.inactivePlayers).toHaveLength(1);
  expect(await dispatch(updateTeam(teamId, 'Tarn', undefined))).toBe(true);
  expect(shown().team).toBe('Tarn');
  expect(await dispatch(deleteTeam(teamId))).toBe(true);
  expect(store.getState().teams).toMatchObject({ teams: [], teamProfileSelected: 0 });
});

test("each saved change is reported once, with the team's new state, and a refused one is not", async () => {
  const { store, dispatch } = await signIn(tester);
  const listener = AppEventBus.listen(SERVER_CHANGED, (change) => dispatch(refreshChangedParts(change)));
  const track = jest.spyOn(MixpanelInstance, 'track');
  await dispatch(createTeam('Tarn', null));
  const runvikTeamId = store.getState().teams.selectedTeamId ?? 0;
  await dispatch(updateTeam(runvikTeamId, 'Tarnbeck', undefined));
  server.answerNext(UPDATE_TEAM({ runvikTeamId }), 403);
  expect(await dispatch(updateTeam(runvikTeamId, 'Beck', undefined))).toBe(false);
  // The trends are loaded after the refused change too, because the server may have made it.
  await waitFor(() => expect(server.requestsTo(GET_TEAM_TRENDS)).toHaveLength(3));
  const { inviteToken = '' } = kestrelPark.squads[secondSquad] ?? {};
  await dispatch(acceptTeamInvite(inviteToken, invitationTo(secondSquad, true)));
  expect(track.mock.calls).toEqual(
    ['Tarn', 'Tarnbeck', 'Kestrel Park'].map((teamName) => [
      'Team Updated',
      expect.objectContaining({ teamName }),
    ]),
  );
  track.mockRestore();
  AppEventBus.removeListener(SERVER_CHANGED, listener);
});

const invitationTo = (index: number, isPublicToken: boolean) =>
  ({
    runvikTeamId: kestrelPark.runvikTeamId,
    squadId: squadIdOf(index),
    teamName: '',
    numberOfSquads: 2,
    isPublicToken,
    needCoachApproval: kestrelPark.squads[index]?.needCoachApproval ?? false,
    userAlreadyUsedPublicToken: false,
  }) satisfies TeamInviteInfo;

test("a squad's link lets players join, or wait for the coach's approval, and an invitation by e-mail works once", async () => {
  const asking = await signIn(tester);
  const token = kestrelPark.squads[firstSquad]?.inviteToken ?? '';
  expect(await asking.dispatch(acceptTeamInvite(token, invitationTo(firstSquad, true)))).toBe(true);
  expect(asking.shown().team).toBeUndefined();
  expect(asking.store.getState().teams.teamProfileSelected).toBe(0);

  const { store, dispatch, shown } = await signIn(coach);
  const request = selectActiveTeam(store.getState())?.pendingRequests.find(
    ({ email }) => email === tester.email,
  );
  const id = request?.runvikTeamUserId ?? 0;
  expect(await dispatch(acceptJoinRequest(kestrelPark.runvikTeamId, id))).toBe(true);
  expect(shown().players).toContain('Ines Falk');

  expect(
    await dispatch(
      invitePlayersToTeam(kestrelPark.runvikTeamId, ['new@runvik.example'], {
        squadId: squadIdOf(1),
        squadName: 'Under 23',
      }),
    ),
  ).toBe(true);
  const emailInvite = kestrelPark.invites.at(-1);
  expect(server.state.mails.at(-1)?.content).toBe(`runvik://teaminvite/${emailInvite?.inviteToken}`);
  const newcomer = server.state.addAccount({
    ...tester,
    userId: 4999,
    playerId: 5999,
    email: 'new@runvik.example',
  });
  const joining = await signIn(newcomer);
  const accept = () =>
    joining.dispatch(acceptTeamInvite(emailInvite?.inviteToken ?? '', invitationTo(secondSquad, false)));
  expect(await accept()).toBe(true);
  expect(joining.shown()).toMatchObject({ team: 'Kestrel Park', squad: 'Under 23' });
  // Joining again succeeds as long as the player is in the team.
  expect(await accept()).toBe(true);
  teamsOf(server.state).leave(kestrelPark, newcomer.userId);
  expect(await accept()).toBe(false);
});

test('players can leave and see what is not private, but change nothing; a removed player sees nothing', async () => {
  const { runvikTeamId } = kestrelPark;
  const mate = kestrelPark.members.at(-1)?.userId ?? 0;
  const matePlayerId = mate + 1000;
  const member = await signIn(player);
  const refused = [
    updateTeam(kestrelPark.runvikTeamId, 'Mine', undefined),
    deleteTeam(runvikTeamId),
    createSquad(runvikTeamId, 'Mine'),
    deleteSquad(runvikTeamId, squadIdOf(secondSquad)),
    movePlayerToSquad(runvikTeamId, squadIdOf(secondSquad), matePlayerId),
    removePlayerFromTeam(runvikTeamId, matePlayerId),
    deleteTeamInvite(runvikTeamId, kestrelPark.invites[0]?.runvikTeamUserId ?? 0),
    setTeamPrivacy(runvikTeamId, true),
  ];
  const before = structuredClone({ ...kestrelPark });
  for (const change of refused) {
    expect(await member.dispatch(change)).toBe(false);
  }
  expect({ ...kestrelPark }).toEqual(before);
  expect(await member.dispatch(getProfile(matePlayerId))).toBe(true);
  expect(await member.dispatch(setUserPrivacy(true))).toBe(true);

  const owner = await signIn(coach);
  expect(await owner.dispatch(getProfile(player.playerId))).toBe(true);
  expect(await owner.dispatch(setTeamPrivacy(runvikTeamId, true))).toBe(true);
  expect(selectActiveTeam(owner.store.getState())?.isPrivate).toBe(true);
  expect(await owner.dispatch(removePlayerFromTeam(runvikTeamId, matePlayerId))).toBe(true);
  expect(await owner.dispatch(getProfile(matePlayerId))).toBe(false);

  const leaving = await signIn(player);
  expect(await leaving.dispatch(getProfile(coach.playerId))).toBe(false);
  expect(await leaving.dispatch(leaveTeam(runvikTeamId))).toBe(true);
  expect(leaving.shown().team).toBeUndefined();
});

test('deleting or leaving succeeds if somebody else has just deleted the squad or team, but not if the server still has it', async () => {
  const teams = teamsOf(server.state);
  const { runvikTeamId } = kestrelPark;
  const { playerId } = player;
  const squadId = squadIdOf(secondSquad);
  const other = teams.create(coach, 'Tarnbeck');
  const removals = [
    [
      coach,
      DELETE_SQUAD({ runvikTeamId, squadId }),
      deleteSquad(runvikTeamId, squadId),
      () => teams.deleteSquad(kestrelPark, squadId),
    ],
    [coach, DELETE_TEAM(other), deleteTeam(other.runvikTeamId), () => teams.delete(other)],
    [
      player,
      REMOVE_PLAYER_FROM_TEAM({ runvikTeamId, playerId }),
      leaveTeam(runvikTeamId),
      () => teams.delete(kestrelPark),
    ],
  ] as const;
  for (const [account, path, remove, deleteElsewhere] of removals) {
    const { dispatch } = await signIn(account);
    // A load balancer may answer 404 as well.
    server.answerNext(path, 404);
    expect([path, await dispatch(remove)]).toEqual([path, false]);
    // A 404 for the repeated request does not prove that the first one has succeeded.
    server.answerNext(path, 503, 404);
    expect([path, await dispatch(remove)]).toEqual([path, false]);
    deleteElsewhere();
    server.answerNext(TEAMS, 500);
    expect([path, await dispatch(remove), await dispatch(remove)]).toEqual([path, false, true]);
  }
});

test('a coach who deletes a squad that is already gone sees the whole team, unless the team is gone too', async () => {
  const teams = teamsOf(server.state);
  const { runvikTeamId } = kestrelPark;
  const { squadId } = teams.addSquad(kestrelPark, 'Veterans');
  teams.addSquad(kestrelPark, 'Keepers');
  const { store, dispatch } = await signIn(coach);
  const deleteAfter = async (shownSquadId: number, deleteElsewhere: () => void) => {
    await dispatch(updateActiveSquad(runvikTeamId, shownSquadId));
    deleteElsewhere();
    expect(await dispatch(deleteSquad(runvikTeamId, shownSquadId))).toBe(true);
    const { selectedTeamId, selectedSquadId } = store.getState().teams;
    return [selectedTeamId, selectedSquadId];
  };
  expect(await deleteAfter(squadId, () => teams.deleteSquad(kestrelPark, squadId))).toEqual([
    runvikTeamId,
    WHOLE_TEAM,
  ]);
  expect(await deleteAfter(squadIdOf(secondSquad), () => teams.delete(kestrelPark))).toEqual([null, null]);
});

test('a choice made on the phone outranks every answer, and is sent until the server has accepted or refused it', async () => {
  const { store, dispatch } = await signIn(coach);
  const { runvikTeamId } = kestrelPark;
  const mode = UPDATE_PROFILE_SCREEN_MODE({ isTeamSelected: 1 });
  const squad = SELECT_SQUAD({ runvikTeamId, squadId: squadIdOf(secondSquad) });
  server.answerNext(mode, 403);
  server.answerNext(squad, 500, 'page');
  await dispatch(updateTeamProfileSelected(true));
  await dispatch(updateActiveSquad(runvikTeamId, squadIdOf(secondSquad)));
  const timesSent = () => [mode, squad].map((path) => server.requestsTo(path).length);
  for (const times of [2, 3]) {
    await dispatch(getTeams());
    await waitFor(() => expect(timesSent()).toEqual([1, times]));
    expect(store.getState().teams).toMatchObject({
      teamProfileSelected: 1,
      selectedSquadId: squadIdOf(secondSquad),
    });
  }
  await waitFor(() => expect(store.getState().teams.unsentChoices).toEqual({}));

  teamsOf(server.state).deleteSquad(kestrelPark, squadIdOf(secondSquad));
  await dispatch(getTeams());
  expect(selectActiveSquad(store.getState())).toBeDefined();
  expect(timesSent()).toEqual([1, 3]);
});

test('players see their own squad, and the owner sees the chosen one until a push notification opens the whole team', async () => {
  const [youngster] = teamsOf(server.state).playersOf(kestrelPark, squadIdOf(secondSquad));
  expect(youngster && (await signIn(youngster)).shown().squad).toBe('Under 23');

  const { store, dispatch } = await signIn(coach);
  const shownSquadId = () => store.getState().teams.selectedSquadId;
  dispatch(updateActiveSquad(kestrelPark.runvikTeamId, squadIdOf(secondSquad)));
  teamsOf(server.state).askToJoin(kestrelPark, tester.userId, squadIdOf(firstSquad));
  await dispatch(getTeams());
  expect(shownSquadId()).toBe(squadIdOf(secondSquad));
  await dispatch(showTeamPage());
  expect(shownSquadId()).toBe(WHOLE_TEAM);
});

test('a managed player has a team page only while they are in a team', async () => {
  const { store, dispatch, shown } = await signIn(child);
  store.dispatch(SET_USER_DATA({ ownerID: child.ownerId }));
  const teamProfileState = () =>
    [selectHasTeamProfile, selectIsTeamShown].map((select) => select(store.getState()));
  await dispatch(updateTeamProfileSelected(true));
  expect(teamProfileState()).toEqual([false, false]);
  const token = kestrelPark.squads[secondSquad]?.inviteToken ?? '';
  expect(await dispatch(acceptTeamInvite(token, invitationTo(secondSquad, true)))).toBe(true);
  expect(shown().players).toContain('Kit Calloway');
  expect(teamProfileState()).toEqual([true, true]);
  expect(await dispatch(leaveTeam(kestrelPark.runvikTeamId))).toBe(true);
  expect(teamProfileState()).toEqual([false, false]);
});

test('the screen that the user looks at is refreshed once, when they leave it', async () => {
  const { dispatch } = await signIn(player);
  const scene = jest.spyOn(router, 'currentScene').mockReturnValue('homeScreen');
  dispatch(teamChangedRefreshAllData(true));
  dispatch(teamChangedRefreshAllData(true));
  expect(server.requestsTo(SESSION_LATEST({ playerId: player.playerId }))).toHaveLength(0);
  AppEventBus.emit(HOME_EXIT);
  AppEventBus.emit(HOME_EXIT);
  await dispatch(getTeams());
  expect(server.requestsTo(SESSION_LATEST({ playerId: player.playerId }))).toHaveLength(1);
  expect(server.requestsTo(TEAMS)).toHaveLength(2);
  scene.mockRestore();
});
