import type { LatestSession } from '@/sessions/latest/LatestSessionInfo';
import { resultOf, shownValueOf } from './sessionFigures';

const session: LatestSession = {
  sessionId: 1,
  startTime: 0,
  sessionType: 1,
  duration: '90’',
  ourGoals: -1,
  theirGoals: -1,
  metrics: [],
};

it.each([
  ['a game with its score', { ourGoals: 2, theirGoals: 1 }, '2-1'],
  ['a game without goals', { ourGoals: 0, theirGoals: 0 }, '0-0'],
  ['a game that nobody counted', {}, '90’'],
  ['a game with the goals of one side', { ourGoals: 2 }, '90’'],
  ['a training, whatever its goals', { sessionType: 0, ourGoals: 2, theirGoals: 1 }, '90’'],
])('shows a game by its score, and other sessions by their duration: %s', (_what, details, result) => {
  expect(resultOf({ ...session, ...details })).toBe(result);
});

it('converts a sprint distance from millimetres when no player could run it in metres', () => {
  const shown = (name: string, value: number) => shownValueOf({ name, value });
  expect([shown('Sprint Dist.', 10_001.1), shown('Sprint Dist.', 10_000), shown('Distance', 12_000)]).toEqual(
    [10, 10_000, 12_000],
  );
});
