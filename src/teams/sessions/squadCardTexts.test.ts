import { squadCardHeader, squadCardLine } from './squadCardTexts';

const match = { squadId: 1, startTime: 0, sessionType: 1, hasBeenSetUp: true, ourGoals: -1, theirGoals: -1 };

test('a squad’s match without a score shows its minutes, but not those of a whole day', () => {
  const detailOf = (duration: string) => squadCardHeader({ ...match, duration }).detail;
  expect(['75’', '1439’'].map(detailOf)).toEqual(['75’', '']);
});

test('a squad’s day shows the hours of its session, unless the session took the whole day', () => {
  const lineOf = (start: string, end: string) => {
    const [filterTimestampStart, filterTimestampEnd] = [start, end].map((time) =>
      Date.parse(`2026-12-26T${time}Z`),
    );
    return squadCardLine({ ...match, playerCount: 2, filterTimestampStart, filterTimestampEnd });
  };
  expect([lineOf('00:00', '23:59'), lineOf('00:00', '09:30')]).toEqual([
    'FULL DAY | 2 Players',
    '00:00 - 09:30 | 2 Players',
  ]);
});
