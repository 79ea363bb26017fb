import { athleteOf, runningStyleOn } from './athletes';
import { DAY_MS } from './clock';
import { addFigures, figuresOf } from './figures';
import { matchTimes, phasesOf } from './recording/phases';
import { seededRandom } from './recording/random';
import { speedsOf } from './recording/speeds';
import { recordingOf } from './Session';
import { seasonOf } from './season';

const MATCHES = 40;
const MINUTES = 117;

/** The average figures of a player in this position, over many matches. */
const averagesOf = (subPositionId: number, isWoman: boolean) => {
  const athlete = { ...athleteOf(5101), subPositionId, isWoman, topSpeed: isWoman ? 7.5 : 8.2 };
  const { warmUp, half, secondHalfStart } = matchTimes(MINUTES);
  const figuresFrom = (start: number) =>
    Array.from({ length: MATCHES }, (_, match) => {
      const style = runningStyleOn(athlete, 20_000 + 7 * match);
      const speeds = speedsOf(phasesOf('match', MINUTES), style, seededRandom(match));
      return figuresOf(speeds, { from: start * 60, to: (start + half) * 60 });
    });
  const halves = [addFigures(figuresFrom(warmUp)), addFigures(figuresFrom(secondHalfStart))] as const;
  const { distance, powerPlays, sprintDistance, topSpeed } = addFigures(halves);
  return {
    kilometres: distance / MATCHES / 1000,
    powerPlays: Math.round(powerPlays / MATCHES),
    sprinted: sprintDistance / MATCHES,
    topSpeed,
    secondHalf: halves[1].distance / halves[0].distance,
  };
};

test.each([
  { position: 'centre back', id: 3, kilometres: 8.5, powerPlays: 19 },
  { position: 'full back', id: 2, kilometres: 9.2, powerPlays: 27 },
  { position: 'midfielder', id: 7, kilometres: 9.6, powerPlays: 23 },
  { position: 'winger', id: 11, kilometres: 9.4, powerPlays: 35 },
  { position: 'striker', id: 13, kilometres: 8.7, powerPlays: 32 },
  { position: 'woman in midfield', id: 7, kilometres: 9.4, powerPlays: 15, isWoman: true },
])('a $position runs like a real one', ({ id, kilometres, powerPlays, isWoman = false }) => {
  const averages = averagesOf(id, isWoman);
  expect(Math.abs(averages.kilometres - kilometres)).toBeLessThan(0.2);
  expect(Math.abs(averages.powerPlays - powerPlays)).toBeLessThan(3);
  expect(averages.sprinted / averages.powerPlays).toBeGreaterThan(16);
  expect(averages.sprinted / averages.powerPlays).toBeLessThan(20);
  expect(averages.topSpeed).toBeGreaterThan(isWoman ? 7.4 : 8.1);
  expect(averages.topSpeed).toBeLessThan(isWoman ? 7.9 : 8.6);
  expect(Math.abs(averages.secondHalf - 0.94)).toBeLessThan(0.02);
});

test('the same day has the same sessions, whenever the server was started', () => {
  const playedUntil = (day: number) => {
    const played: unknown[] = [];
    jest.isolateModules(() => {
      const season = jest.requireActual<typeof import('./season')>('./season');
      const { figuresOfSession } = jest.requireActual<typeof import('./Session')>('./Session');
      const sessions = season.seasonOf(5101, (day - 20) * DAY_MS, day * DAY_MS);
      played.push(...sessions.map((session) => ({ ...session, ...figuresOfSession(session) })));
    });
    return played;
  };
  const today = playedUntil(20_812);
  expect(today.length).toBeGreaterThan(7);
  expect(playedUntil(20_813)).toEqual(expect.arrayContaining(today.slice(1)));
});

test('each step is as long as its speed, and nobody changes pace faster than people can', () => {
  for (const session of seasonOf(5101, 20_800 * DAY_MS, 20_812 * DAY_MS)) {
    const { speeds, track } = recordingOf(session);
    const changes = speeds.slice(1).map((speed, second) => speed - (speeds[second] ?? 0));
    const errors = speeds.slice(1).map((speed, second) => {
      const [from, to] = [second, second + 1].map(
        (at) => [track.east[at] ?? 0, track.south[at] ?? 0] as const,
      );
      return Math.abs(
        Math.hypot((to?.[0] ?? 0) - (from?.[0] ?? 0), (to?.[1] ?? 0) - (from?.[1] ?? 0)) - speed,
      );
    });
    expect(Math.max(...errors)).toBeLessThan(0.001);
    expect(Math.max(...changes)).toBeLessThan(2.71);
    expect(Math.min(...changes)).toBeGreaterThan(-3.01);
  }
});
