import { MILLIS_IN_DAY, MILLIS_IN_MINUTE } from '@/core/time/time';
import { msToPodTime } from '@/platform/pod/podTime';
import { mayStillBeRecording } from './recording';

const sinceNow = (ms: number) => msToPodTime(Date.now() + ms);

test.each([
  { about: 'began five minutes ago', startTime: sinceNow(-5 * MILLIS_IN_MINUTE), length: 0, mayGoOn: true },
  { about: 'began an hour ago', startTime: sinceNow(-60 * MILLIS_IN_MINUTE), length: 0, mayGoOn: false },
  { about: 'begins next year', startTime: sinceNow(365 * MILLIS_IN_DAY), length: 9, mayGoOn: false },
  { about: 'has no known start, but a length', startTime: 3, length: 9, mayGoOn: false },
  { about: 'has neither a known start nor a length', startTime: 0, length: 0, mayGoOn: true },
])('a newest session that $about may go on: $mayGoOn', ({ startTime, length, mayGoOn }) => {
  expect(mayStillBeRecording({ sessionNumber: 1, startTime, estimatedNumMessages: length })).toBe(mayGoOn);
});
