import { squadCardHeader } from './squadCardTexts';

const match = { squadId: 1, startTime: 0, sessionType: 1, hasBeenSetUp: true, ourGoals: -1, theirGoals: -1 };

test('a squad’s match without a score shows its minutes, but not those of a whole day', () => {
  const detailOf = (duration: string) => squadCardHeader({ ...match, duration }).detail;
  expect(['75’', '1439’'].map(detailOf)).toEqual(['75’', '']);
});
