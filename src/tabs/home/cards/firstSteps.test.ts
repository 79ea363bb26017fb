import { nextStepOf } from './firstSteps';

const done = (...steps: string[]) => ({
  device: steps.includes('device'),
  profile: steps.includes('profile'),
  calendar: steps.includes('calendar'),
  benchmark: false,
});

it.each([
  ['nothing done', done(), 'device'],
  ['a pod alone: a plan comes before the profile', done('device'), 'calendar'],
  ['no profile', done('device', 'calendar'), 'profile'],
  ['all but a session', done('device', 'calendar', 'profile'), 'benchmark'],
])('starts with the first open step: %s', (_what, steps, next) => {
  expect(nextStepOf(steps, true)).toBe(next);
});

it('sends a player to their pod when there is no benchmark test to read about', () => {
  expect(nextStepOf(done('device', 'calendar', 'profile'), false)).toBe('device');
});
