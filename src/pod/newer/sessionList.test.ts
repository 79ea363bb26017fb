import { msToPodTime } from '@/platform/pod/podTime';
import { isWorthUploading } from './sessionList';

const START = 1_700_000_000;

test.each([
  { about: 'the shortest session', createTime: START, duration: 300, isOffered: true },
  { about: 'a try-out', createTime: START, duration: 299, isOffered: false },
  { about: 'the first moment of 2022', createTime: 1_640_995_200, duration: 600, isOffered: true },
  { about: 'a clock that was never set', createTime: 1_640_995_199, duration: 600, isOffered: false },
])('$about is offered: $isOffered', ({ createTime, duration, isOffered }) => {
  expect(isWorthUploading({ startTime: msToPodTime(createTime * 1000), duration })).toBe(isOffered);
});
