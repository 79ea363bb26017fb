import { msToPodTime } from '@/platform/pod/podTime';
import { isWorthUpload } from './sessionList';

const START = 1_700_000_000;

test.each([
  { about: 'the shortest session', createTime: START, duration: 300, isListed: true },
  { about: 'a try-out', createTime: START, duration: 299, isListed: false },
  { about: 'the first moment of 2022', createTime: 1_640_995_200, duration: 600, isListed: true },
  { about: 'a clock that was never set', createTime: 1_640_995_199, duration: 600, isListed: false },
])('$about is offered: $isListed', ({ createTime, duration, isListed }) => {
  expect(isWorthUpload({ startTime: msToPodTime(createTime * 1000), duration })).toBe(isListed);
});
