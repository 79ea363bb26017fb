import type { Subject } from '@/core/api/changes/change';

/** What the answers to a path tell of, by how it begins. A save there changes the first. */
const SUBJECTS: readonly (readonly [RegExp, ...Subject[]])[] = [
  [/^(leaderboards|teams\/user)\/privacy/, 'profile'],
  [/^user\/(metrics|userSettings)/, 'units'],
  [/^user\/email/, 'profile'],
  [/^profile/, 'profile', 'sessions', 'units'],
  [/^(weeksetup|coaching|sessions?\/planned)/, 'schedule'],
  [/^trainingplans/, 'plan'],
  [/^(calendar|daycards)/, 'sessions', 'schedule', 'plan', 'units', 'teams'],
  [/^(sessions?|benchmarks|trends|squads)\b/, 'sessions', 'units'],
  [/^teams/, 'teams', 'profile'],
];

/** Whatever is not named above tells of itself alone. */
export const subjectsOf = (path: string): readonly string[] => {
  const [, ...subjects] = SUBJECTS.find(([beginning]) => beginning.test(path)) ?? [];
  return subjects.length > 0 ? subjects : [path.replace(/s?([/?].*)?$/, '')];
};
