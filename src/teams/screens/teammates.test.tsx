import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Image } from 'react-native';
import { Provider } from 'react-redux';
import * as v from 'valibot';
import { createAppStore } from '@/app/createAppStore';
import { router } from '@/core/router/router';
import { SET_USER_DATA } from '@/core/user/userDataSlice';
import { answerDialog, shownDialog } from '@/platform/memory/systemDialog';
import { SquadPlayerList } from '@/teams/members/SquadPlayerList';
import { TeamsAnswer } from '@/teams/TeamsAnswer';
import { ACTIVE_SQUAD_CHANGED, selectActiveTeam, TEAMS_RECEIVED } from '@/teams/teamsSlice';
import { PlayerProfileScreen } from './PlayerProfileScreen';
import { TeamSelectScreen } from './TeamSelectScreen';

const PLAYER_ID = 9;

const player = (playerID: number, displayName: string, more = {}) => ({
  playerID,
  displayName,
  dateBirth: Date.UTC(2000, 4, 9) / 1000,
  mediaUrl: `https://x.example/${displayName}`,
  ...more,
});

const team = (runvikTeamId: number, teamName: string, more = {}) => ({
  runvikTeamId,
  teamName,
  userId: 1,
  ownedByUser: '0',
  squads: [11, 12].map((squad) => ({
    squadId: runvikTeamId * 100 + squad,
    players: [player(3, 'Ruth', { userID: 1 }), player(4, 'Dana'), player(5, 'Kit', { isPrivate: 1 })],
  })),
  ...more,
});

const storeWith = (...teams: object[]) => {
  const store = createAppStore();
  store.dispatch(SET_USER_DATA({ userId: 8, playerId: PLAYER_ID }));
  store.dispatch(TEAMS_RECEIVED({ ...v.parse(TeamsAnswer, { teams }), playerId: PLAYER_ID }));
  return store;
};

const show = (element: ReactElement, store: ReturnType<typeof storeWith>) =>
  render(<Provider store={store}>{element}</Provider>);

const pictures = () =>
  screen.UNSAFE_getAllByType(Image).flatMap(({ props }) => props.source.uri?.split('/').at(-1) ?? []);

afterEach(() => jest.restoreAllMocks());

test.each([
  ['a teammate', '0', ['Ruth', 'Dana'], 'Private User', ['View profile']],
  [
    'their coach',
    '1',
    ['Ruth', 'Dana', 'Kit'],
    '26 years - Private',
    ['View profile', 'Move player to squad', 'Remove player from team'],
  ],
])(
  'of a private player, %s sees only what they may see, and gets only the options that they may use',
  (_who, ownedByUser, seen, line, options) => {
    const store = storeWith(team(1, 'Kestrel Park', { ownedByUser }));
    const [own] = store.getState().teams.teams;
    const [squad] = own?.squads ?? [];
    if (!own || !squad) throw new Error('The team should have a squad.');
    show(<SquadPlayerList team={own} squad={squad} searchFocusEventId="search" />, store);
    expect(pictures()).toEqual(seen);
    screen.getByText(line);
    screen.getByLabelText('Coach');
    fireEvent.press(screen.getByLabelText(/^More options.*Kit/));
    expect(shownDialog()?.buttons.map(({ text }) => text)).toEqual(options);

    const open = jest.spyOn(router, 'open').mockImplementation();
    answerDialog('View profile');
    const [, props] = open.mock.calls[0] ?? [];
    screen.unmount();
    show(<PlayerProfileScreen {...(props as Parameters<typeof PlayerProfileScreen>[0])} />, store);
    expect(pictures()).toEqual(seen.filter((name) => name === 'Kit'));
    expect(screen.queryByText('User Set To Private') === null).toBe(seen.includes('Kit'));
  },
);

test('a member of two teams sees the one that they choose, and their own squad when they choose the same team again', () => {
  const players = [player(PLAYER_ID, 'Mia')];
  const squads = [{ squadId: 111 }, { squadId: 112, players }, { squadId: 113, players }];
  const store = storeWith(team(1, 'Kestrel Park', { squads }), team(2, 'Tarnbeck'));
  store.dispatch(ACTIVE_SQUAD_CHANGED({ runvikTeamId: 1, squadId: 111 }));
  jest.spyOn(router, 'pop').mockReturnValue(true);
  show(<TeamSelectScreen />, store);
  fireEvent.press(screen.getByRole('radio', { name: 'Kestrel Park' }));
  expect(store.getState().teams.selectedSquadId).toBe(112);
  // Of several squads in which they play, they keep the one that they see.
  act(() => store.dispatch(ACTIVE_SQUAD_CHANGED({ runvikTeamId: 1, squadId: 113 })));
  fireEvent.press(screen.getByRole('radio', { name: 'Kestrel Park' }));
  expect(store.getState().teams.selectedSquadId).toBe(113);
  fireEvent.press(screen.getByRole('radio', { name: 'Tarnbeck' }));
  expect(selectActiveTeam(store.getState())?.teamName).toBe('Tarnbeck');
});
