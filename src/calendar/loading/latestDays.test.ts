import type { TrackedRequest } from '@/core/api/answers/answerAge';
import { changeCurrentSession } from '@/core/session/session';
import { latestSessionDays } from './latestDays';

const request = (rank: number): TrackedRequest => ({ rank, isSuperseded: () => false });

/** Days are small numbers here. The answer covers the days from `from` to `to` and lists `days`. */
const answer = (from: number, to: number, ...days: number[]) => ({
  from,
  to,
  sessionDays: days.map((dayStart) => ({ dayStart, uploadedSessionTypes: '', squads: {} })),
  trainingPlanWorkoutDays: days.map((dayStart) => ({ dayStart })),
});

test('when weeks and months overlap, each day is stored from the latest request that covers it', () => {
  expect(latestSessionDays(answer(10, 17, 12), request(5))).toEqual([answer(10, 17, 12)]);
  expect(latestSessionDays(answer(12, 13), request(7))).toEqual([answer(12, 13)]);
  expect(latestSessionDays(answer(0, 30, 2, 12, 14, 20), request(6))).toEqual([
    answer(0, 12, 2),
    answer(13, 30, 14, 20),
  ]);
  expect(latestSessionDays(answer(10, 17, 12), request(5))).toEqual([]);
  expect(latestSessionDays(answer(28, 35, 29, 31), request(0))).toEqual([answer(30, 35, 31)]);
  expect(latestSessionDays(answer(0, 30), request(8))).toEqual([answer(0, 30)]);
});

test('what one user has loaded never hides an answer for the next user', () => {
  changeCurrentSession('7:secret');
  latestSessionDays(answer(0, 30, 2), request(9));
  changeCurrentSession('8:secret');
  expect(latestSessionDays(answer(0, 30, 2), request(-1))).toEqual([answer(0, 30, 2)]);
});
