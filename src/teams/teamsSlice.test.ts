import * as v from 'valibot';
import { changeLanguage } from '@/i18n/translate';
import { memberSections } from './members/memberSections';
import { squadNameOf, WHOLE_TEAM } from './squadsOfTeam';
import { TeamsAnswer } from './TeamsAnswer';
import { ACTIVE_SQUAD_CHANGED, TEAMS_RECEIVED, teamsReducer } from './teamsSlice';

/** A player in the server's format: flags are text, ids are numbers or text. */
const player = (playerID: number, more = {}) => ({
  playerID: String(playerID),
  displayName: `P${playerID}`,
  ...more,
});
const squad = (squadId: number, players: unknown[] = []) => ({
  squadId,
  squadName: `Squad ${squadId}`,
  players,
});
const team = (runvikTeamId: number, ownedByUser: string, squads: unknown[], more = {}) => ({
  runvikTeamId,
  teamName: `Team ${runvikTeamId}`,
  ownedByUser,
  squads,
  ...more,
});

const PLAYER_ID = 9;

const received = (answer: unknown, state = teamsReducer(undefined, { type: '' })) =>
  teamsReducer(state, TEAMS_RECEIVED({ ...v.parse(TeamsAnswer, answer), playerId: PLAYER_ID }));

const two = team(1, '1', [squad(WHOLE_TEAM), squad(11), squad(12)]);
const single = team(2, '1', [squad(WHOLE_TEAM), squad(21)]);
const other = team(3, '0', [squad(31)]);
const played = team(4, '0', [squad(41), squad(42, [player(PLAYER_ID)])]);

test.each([
  ['the chosen squad', [two, other], 1, 12, [1, 12]],
  ['the whole team', [two, other], 1, WHOLE_TEAM, [1, WHOLE_TEAM]],
  ["the first team's first squad instead of a stranger's", [two, other], 1, 31, [1, 11]],
  ["the first team's first squad instead of a team that is gone", [two, other], 9, 12, [1, 11]],
  ['the whole team to the owner of a single squad', [two, single], 2, 21, [2, WHOLE_TEAM]],
  ['that squad to a member of a team with a single squad', [two, other], 3, 31, [3, 31]],
  ['the remaining squad to a member whose squad is gone', [two, other], 3, 99, [3, 31]],
  ['the first squad while nothing is chosen', [other], undefined, undefined, [3, 31]],
  ['the squad in which the player plays while nothing is chosen', [played], undefined, undefined, [4, 42]],
  ["the player's new squad instead of the one that the server remembers", [played], 4, 41, [4, 42]],
])('shows %s', (_name, teams, selectedTeamId, selectedSquadId, shown) => {
  const state = received({ teams, selectedTeamId, selectedSquadId, teamProfileSelected: '1' });
  expect([state.selectedTeamId, state.selectedSquadId]).toEqual(shown);
  expect(state.teamProfileSelected).toBe(1);
});

test("shows another squad than the player's own once they choose it on this phone", () => {
  const state = teamsReducer(
    received({ teams: [played] }),
    ACTIVE_SQUAD_CHANGED({ runvikTeamId: 4, squadId: 41 }),
  );
  expect(received({ teams: [played] }, state).selectedSquadId).toBe(41);
});

test('if a squad or a player in the answer is damaged, the others are shown, but no player counts as unassigned', () => {
  const everybody = squad(WHOLE_TEAM, [player(1), player(2), player(3)]);
  const squads = [everybody, squad(11, [player(1)]), squad(12, [player(2)])];
  const shown = (damaged: unknown[], more = {}) => {
    const { teams, areTeamsComplete, selectedSquadId } = received({
      teams: [team(1, '1', damaged, { numberOfSquads: 2 }), other],
      selectedTeamId: 1,
      selectedSquadId: 12,
      ...more,
    });
    const [own] = teams;
    return {
      areTeamsComplete,
      selectedSquadId,
      unassigned: own?.inactivePlayers.map(({ playerID }) => playerID),
    };
  };
  expect(shown(squads)).toEqual({ areTeamsComplete: true, selectedSquadId: 12, unassigned: [3] });
  // Player 2 may be in the damaged squad, and the other squad does not count as the team's only one.
  const withoutSquad = [everybody, squad(11, [player(1)]), { ...squad(12, [player(2)]), isPrivate: 'x' }];
  expect(shown(withoutSquad)).toEqual({ areTeamsComplete: false, selectedSquadId: 11, unassigned: [] });
  const withoutPlayer = [everybody, squad(11, [player(1)]), squad(12, [{}, player(3)])];
  expect(shown(withoutPlayer)).toEqual({ areTeamsComplete: true, selectedSquadId: 12, unassigned: [] });

  expect(received({ teams: [{ ...two, runvikTeamId: null }, other] })).toMatchObject({
    areTeamsComplete: false,
    selectedTeamId: 3,
  });
  expect(v.is(TeamsAnswer, { teams: [{ ...two, runvikTeamId: null }] })).toBe(false);
  expect(v.is(TeamsAnswer, { message: 'server.error.unavailable' })).toBe(false);
  expect(v.is(TeamsAnswer, { teams: [two], message: 'OK' })).toBe(true);
});

test('losing the last team resets the choice, but changes nothing for users who never had a team', () => {
  const nothing = { teams: [], selectedTeamId: 1, selectedSquadId: 2, teamProfileSelected: '1' };
  const after = received(nothing, received({ teams: [two], teamProfileSelected: 1 }));
  expect(after).toMatchObject({
    selectedTeamId: null,
    selectedSquadId: null,
    teamProfileSelected: 0,
    teams: [],
  });
  const looking = { ...after, teamProfileSelected: 1 };
  expect(received(nothing, looking)).toBe(looking);
});

test("the owner sees the members of each squad, and everybody once in the whole team's list", () => {
  const everybody = [player(1), player(2), player(3), player(4, { hideUser: 1 })];
  const pending = {
    pendingInvites: [{ inviteEmail: 'a.b@x.example', runvikTeamUserId: 5, squadId: 12 }],
    pendingRequests: [
      { email: 'a+b@x.example', runvikTeamUserId: 6, squadId: '11' },
      { email: null, runvikTeamUserId: 7, squadId: 12 },
    ],
  };
  const squads = [squad(WHOLE_TEAM, everybody), squad(11, [player(1)]), squad(12, [player(2)])];
  const shown = (ownedByUser: string, squadId: number, search = '') => {
    const [own] = received({ teams: [team(1, ownedByUser, squads, pending)] }).teams;
    const chosen = own?.squads.find((candidate) => candidate.squadId === squadId);
    if (!own || !chosen) {
      throw new Error('The squad is missing');
    }
    const { players, unassigned, requests, invites } = memberSections(own, chosen, search);
    return [players, unassigned, requests, invites].map((list) => list.length);
  };
  expect(shown('1', WHOLE_TEAM)).toEqual([2, 1, 2, 1]);
  expect(shown('1', 11)).toEqual([1, 0, 1, 0]);
  expect(shown('0', 11)).toEqual([1, 0, 0, 0]);
  // The search text is not a regular expression.
  expect(shown('1', WHOLE_TEAM, 'A.B')).toEqual([0, 0, 0, 1]);
  expect(shown('1', WHOLE_TEAM, '(')).toEqual([0, 0, 0, 0]);
  expect(shown('1', WHOLE_TEAM, ' p3')).toEqual([0, 1, 0, 0]);
});

test('the whole team and a single squad are called "All Players", in the language of the app', () => {
  const names = ({ teams }: ReturnType<typeof received>) =>
    teams.flatMap((each) => each.squads.map((entry) => squadNameOf(each, entry)));
  const state = teamsReducer(
    received({ teams: [single] }),
    ACTIVE_SQUAD_CHANGED({ runvikTeamId: 2, squadId: 21 }),
  );
  expect(names(state)).toEqual(['All Players', 'All Players']);
  changeLanguage('de');
  expect(names(state)).toEqual(['Alle Spieler', 'Alle Spieler']);
  changeLanguage('en');
});
