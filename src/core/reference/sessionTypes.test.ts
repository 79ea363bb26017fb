import { UserTypes } from '@/core/userTypes';
import { SessionTypeFilter } from './gameFormats';
import { offeredSessionType } from './sessionTypes';
import { SportIds } from './sports';

const { ALL_SESSIONS, TRAINING, FIVE_A_SIDE, UNCATEGORIZED } = SessionTypeFilter;
const { allSports, soccer } = SportIds;

test('a filter for a soccer format changes to all sessions once another sport is chosen', () => {
  const offered = (type: SessionTypeFilter, sportId: number) =>
    offeredSessionType(type, UserTypes.RUNVIK, sportId);
  expect(offered(FIVE_A_SIDE, soccer)).toBe(FIVE_A_SIDE);
  expect(offered(FIVE_A_SIDE, allSports)).toBe(ALL_SESSIONS);
  expect(offered(TRAINING, allSports)).toBe(TRAINING);
  expect(offered(UNCATEGORIZED, allSports)).toBe(UNCATEGORIZED);
});
