import { coach } from '../local-server/data/accounts';
import { profileOf } from '../local-server/Profiles';
import { TREND_DAYS } from '../local-server/routes/teams/squadDayRoutes';
import { figuresOfPlayers, type SquadOfTeam, squadDaysOf, trendSessionOf } from '../local-server/SquadDays';
import { personalBestsOf } from '../local-server/season/answers/trends';
import { DAY_MS } from '../local-server/season/clock';
import { DEFAULT_UNITS } from '../local-server/season/metrics';
import { sessionsOf } from '../local-server/season/Sessions';
import { teamsOf } from '../local-server/Teams';
import { type App, openApp } from './openApp';
import { signIn } from './signIn';
import { tapText } from './taps';

let app: App;

beforeAll(async () => {
  app = await openApp();
  await signIn(app, coach);
});

afterAll(() => app.close());

const squadNamed = (name: string): SquadOfTeam => {
  const found = squadDaysOf(app.state)
    .squadsOf(coach)
    .find(({ squad }) => squad.squadName === name);
  if (!found) throw new Error(`The coach should have ${name}.`);
  return found;
};

const playersOn = (squadOfTeam: SquadOfTeam, day: number) =>
  squadDaysOf(app.state).players(squadOfTeam, day, day + DAY_MS - 1);

/** The visible buttons that contain all of these words. */
const row = (...words: readonly string[]) =>
  words.reduce(
    (rows, hasText) => rows.filter({ hasText }),
    app.page.getByRole('button').filter({ visible: true }),
  );

it('shows what each player of a squad did on its latest day', async () => {
  const squad = squadNamed('First team');
  const [day = 0] = squadDaysOf(app.state).daysOf(squad);
  const players = playersOn(squad, day);
  const { totalsOf } = figuresOfPlayers(players, DEFAULT_UNITS);

  await app.page.getByTestId('homeSquadSessionCard').filter({ hasText: 'First team' }).first().tap();
  // The menu offers only the order that the list does not have yet.
  for (const order of [/^distance value$/i, /^player name$/i]) {
    await app.page.getByRole('button', { name: 'Sort By' }).tap();
    await tapText(app, order);
  }
  for (const [index, name] of [/^distance$/i, /^top speed$/i].entries()) {
    // The first metric is chosen already.
    if (index > 0) await tapText(app, name);
    await app.page.getByRole('tab', { name, selected: true }).filter({ visible: true }).waitFor();
    for (const player of players.filter(({ sessions }) => sessions.length > 0)) {
      const { value, unit } = totalsOf(player)[index] ?? {};
      await row(profileOf(app.state, player.account).displayName, `${value} ${unit}`).waitFor();
    }
  }
  await app.page.goBack();
});

it('shows the matches of another squad in its trend', async () => {
  const squad = squadNamed('Under 23');
  const matches = squadDaysOf(app.state)
    .daysOf(squad)
    .slice(0, TREND_DAYS)
    .map((day) => trendSessionOf(playersOn(squad, day), day, DEFAULT_UNITS))
    .filter(({ sessionType }) => sessionType === 1);

  const panel = app.page.getByTestId('teamTrendPanel');
  await panel.getByText('First team').tap();
  await app.page.getByRole('radio', { name: 'Under 23' }).tap();
  await panel.getByText(/^games$/i).tap();
  const bars = panel.getByText(/^\d+(\.\d+)? Km$/);
  await bars.nth(matches.length).waitFor({ state: 'detached' });
  expect(await bars.allTextContents()).toEqual(
    matches.map(({ avgMetrics }) => `${avgMetrics.distance?.value} Km`),
  );
});

it("filters a player's bests", async () => {
  const { team, squad } = squadNamed('Under 23');
  const [player] = teamsOf(app.state).playersOf(team, squad.squadId);
  if (!player) throw new Error('The squad should have players.');
  const bests = personalBestsOf(sessionsOf(app.state).ofPlayer(player.playerId), DEFAULT_UNITS);

  await tapText(app, /^view team profile$/i);
  await tapText(app, new RegExp(`^${profileOf(app.state, player).displayName}$`));
  const profile = app.page.getByTestId('playerProfileScreen');
  await profile.getByTestId('sessionTypeFilterSelector').selectOption({ label: 'All Games' });
  for (const { data } of bests.gameMetrics ?? []) {
    await profile.getByText(String(data), { exact: true }).first().waitFor();
  }
  await app.page.goBack();
});

it('tells the coach that a player could not be accepted, and accepts them at the next try', async () => {
  await tapText(app, /^squad management$/i);
  await app.page.getByRole('radio', { name: 'First team' }).tap();
  await app.page.route('**/accept*', (route) => route.fulfill({ status: 503 }));
  const accept = app.page.getByRole('button', { name: /^accept/i });
  await accept.tap();
  await app.page.getByText('Error accepting request').waitFor();
  await tapText(app, /^ok$/i);

  await app.page.unroute('**/accept*');
  await accept.tap();
  await app.page.getByText('Request accepted!').waitFor();
  await tapText(app, /^ok$/i);
  await app.page.getByText('Vera Petrov').waitFor();
});

it('renames the team and a squad, in fields that contain their present names', async () => {
  const rename = async (scene: string, from: string, to: string) => {
    const name = app.page.getByTestId(`${scene}Name`);
    expect(await name.inputValue()).toBe(from);
    await name.fill(to);
    await tapText(app, /^save changes$/i);
  };
  await app.page.getByTestId('profileScreenMore').tap();
  await tapText(app, /^edit team$/i);
  await rename('editTeamScreen', squadNamed('Under 23').team.teamName, 'Kestrels');
  await app.page.getByRole('button', { name: 'KESTRELS' }).waitFor();
  expect(squadNamed('Under 23').team.teamName).toBe('Kestrels');

  await tapText(app, /^squad management$/i);
  await app.page.getByRole('radio', { name: 'Under 23' }).tap();
  await app.page.getByTestId('profileScreenMore').tap();
  await tapText(app, /^edit current squad$/i);
  await rename('editSquadScreen', 'Under 23', 'Under 21');
  await app.page.getByText('UNDER 21', { exact: true }).filter({ visible: true }).waitFor();
  squadNamed('Under 21');
});
