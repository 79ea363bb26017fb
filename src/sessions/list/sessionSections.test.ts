import { SessionTypeFilter } from '@/core/reference/gameFormats';
import { SportIds } from '@/core/reference/sports';
import type { SessionListEntry } from './SessionListEntry';
import { sessionSections } from './sessionSections';

const { ALL_SESSIONS, GAMES, TRAINING, FIVE_A_SIDE, UNCATEGORIZED } = SessionTypeFilter;
const { allSports, soccer, rugby } = SportIds;

const entry = (sessionId: number, month: number, fields: Partial<SessionListEntry>): SessionListEntry => ({
  sessionId,
  timestampStart: Date.UTC(2026, month, 10),
  hasBeenSetup: true,
  sportID: soccer,
  metrics: [],
  ...fields,
});

const cards = [
  entry(1, 2, { sessionType: 1, gameFormatId: 3 }),
  entry(2, 1, { sessionType: 0 }),
  entry(3, 2, { sessionType: 1, gameFormatId: 1, sportID: rugby }),
  entry(4, 0, { hasBeenSetup: false, sessionType: 1 }),
];

test.each<[string, SessionTypeFilter, number, Record<string, number[]>]>([
  ['all', ALL_SESSIONS, allSports, { 'MARCH 2026': [1, 3], 'FEBRUARY 2026': [2], 'JANUARY 2026': [4] }],
  ['matches', GAMES, allSports, { 'MARCH 2026': [1, 3] }],
  ['trainings', TRAINING, allSports, { 'FEBRUARY 2026': [2] }],
  ['one format', FIVE_A_SIDE, soccer, { 'MARCH 2026': [1] }],
  ['one sport', ALL_SESSIONS, soccer, { 'MARCH 2026': [1], 'FEBRUARY 2026': [2] }],
  ['without details, whatever the sport', UNCATEGORIZED, rugby, { 'JANUARY 2026': [4] }],
])('shows %s by month', (_what, type, sportId, expected) => {
  const shown = sessionSections(cards, type, sportId).map(({ title, data }) => [
    title,
    data.map(({ sessionId }) => sessionId),
  ]);
  expect(Object.fromEntries(shown)).toEqual(expected);
});
