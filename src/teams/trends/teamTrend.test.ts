import { squadToShow, teamTrendOf } from './teamTrend';

const session = (value: number, sessionType = 0, isMatchAndTraining = false) => ({
  startTime: value,
  sessionType,
  isMatchAndTraining,
  avgMetrics: { distance: { value, unit: 'Km' }, topSpeed: { value, unit: 'm/s' } },
  sumMetrics: { distance: { value: value * 10, unit: 'Km' } },
});

const distance = { grouping: 'avgMetrics', metric: 'distance' } as const;

test('the bars and the average are measured against the best of the eight sessions that are shown', () => {
  const trend = teamTrendOf(
    [1, 2, 4].map((value) => session(value)),
    distance,
  );
  expect(trend).toMatchObject({ average: '2.33', averagePercentage: 58, unit: 'Km' });
  expect(trend?.sessions.map(({ percentage }) => percentage)).toEqual([25, 50, 100]);

  const topSpeeds = [session(7.5), session(8)];
  expect(teamTrendOf(topSpeeds, { ...distance, metric: 'topSpeed' })?.average).toBe('7.8');
  expect(teamTrendOf(topSpeeds, { ...distance, grouping: 'sumMetrics' })?.average).toBe('77.50');

  const twelve = Array.from({ length: 12 }, (_, index) => session(index + 1));
  expect(teamTrendOf(twelve, distance)).toMatchObject({ average: '4.50', sessions: { length: 8 } });
  expect(teamTrendOf([session(0)], distance)?.sessions[0]?.percentage).toBe(0);

  // A session without the figure neither lowers the average nor counts as 0.
  const unmeasured = { ...session(9), avgMetrics: undefined };
  const withGap = teamTrendOf([unmeasured, session(2), session(4)], distance);
  expect(withGap).toMatchObject({ average: '3.00', unit: 'Km' });
  expect(withGap?.sessions[0]?.value).toBeUndefined();
});

test('a day with a match and a training counts as both', () => {
  const sessions = [session(1, 0), session(2, 1), session(3, 1, true)];
  const shown = (sessionType: number) =>
    teamTrendOf(sessions, distance, sessionType)?.sessions.map(({ value }) => value);
  expect(shown(0)).toEqual([1, 3]);
  expect(shown(1)).toEqual([2, 3]);
  expect(teamTrendOf([session(2, 1)], distance, 0)).toBeUndefined();
});

const PLAYER_ID = 9;

const team = (runvikTeamId: number, ...squadIds: number[]) => ({
  runvikTeamId,
  teamName: '',
  ownedByUser: true,
  isPrivate: false,
  pendingInvites: [],
  pendingRequests: [],
  inactivePlayers: [],
  hasGaps: false,
  squads: squadIds.map((squadId) => ({
    squadId,
    squadName: '',
    isPrivate: false,
    needCoachApproval: false,
    isDefaultSquad: false,
    players: [],
    hasGaps: false,
  })),
});

test.each([
  ['the squad that was chosen', 2, 21, 21],
  ["the team's first squad when the whole team was chosen", 2, -1, 20],
  ["the team's first squad when the chosen squad is deleted", 2, 99, 20],
  ["the first team's squad when the chosen team is deleted", 9, 21, 10],
])('shows %s', (_case, runvikTeamId, squadId, expected) => {
  const teams = [team(1, -1, 10), team(2, -1, 20, 21)];
  expect(squadToShow(PLAYER_ID, teams, { runvikTeamId, squadId })?.squad.squadId).toBe(expected);
  expect(squadToShow(PLAYER_ID, [team(1, -1)], { runvikTeamId, squadId })).toBeUndefined();
});
