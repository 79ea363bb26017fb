import type { Subject } from '@/core/api/changes/change';
import { perSession } from '@/core/session/perSession';

/** What the answers to each path contain. A save to the path changes only the first subject in its list. */
const SUBJECTS: readonly (readonly [RegExp, ...(Subject | 'choice')[]])[] = [
  // The squad or page that the user has chosen. Only the answer with the teams contains it.
  [/^(teams\/\d+\/squads\/-?\d+\/select|profile\/team\/)/, 'choice'],
  [/^(leaderboards|teams\/user)\/privacy/, 'profile'],
  [/^leaderboards/, 'sessions', 'units', 'profile'],
  [/^user\/(metrics|userSettings)/, 'units'],
  [/^user\/email/, 'profile'],
  [/^profile/, 'profile', 'sessions', 'units'],
  [/^(weeksetup|coaching|sessions?\/planned)/, 'schedule'],
  [/^trainingplans/, 'plan'],
  [/^(calendar|daycards)/, 'sessions', 'schedule', 'plan', 'units', 'teams'],
  [/^squads/, 'sessions', 'units', 'teams'],
  [/^(sessions?|benchmarks|trends)\b/, 'sessions', 'units'],
  [/^teams/, 'teams', 'profile', 'choice'],
];

/** A path that is not listed above is a subject of its own, named by its first segment. */
export const subjectsOf = (path: string): readonly [string, ...string[]] => {
  const [, ...subjects] = SUBJECTS.find(([beginning]) => beginning.test(path)) ?? [];
  const [first = path.replace(/[/?].*$/, ''), ...others] = subjects;
  return [first, ...others];
};

/** Counts requests and ended saves in the order in which they happen. */
let sequence = 0;

const lastSaves = new Map<string, number>();
const latestRanks = perSession(() => new Map<string, number>());

/** Call this when a save has ended, even without an answer, since the server may have made the change anyway. */
export const trackSave = (path: string) => {
  sequence += 1;
  lastSaves.set(subjectsOf(path)[0], sequence);
};

export interface TrackedRequest {
  /**
   * The request's place in the order of all requests. Negative for an answer from the cache on the phone, so that
   * any answer from the server counts as newer.
   */
  readonly rank: number;
  /** Whether a later save may have made the answer out of date. */
  readonly isSuperseded: () => boolean;
}

export const trackRequest = (path: string): TrackedRequest => {
  sequence += 1;
  const rank = sequence;
  return {
    rank,
    isSuperseded: () => subjectsOf(path).some((subject) => (lastSaves.get(subject) ?? 0) > rank),
  };
};

export const isFromCache = ({ rank }: TrackedRequest) => rank < 0;

/**
 * Returns false if a later request has already delivered the data with this key. Otherwise remembers this
 * request as the latest.
 */
export const claimLatest = (key: string, { rank }: TrackedRequest) => {
  const ranks = latestRanks();
  const isNewest = rank >= (ranks.get(key) ?? rank);
  if (isNewest) {
    ranks.set(key, rank);
  }
  return isNewest;
};

/** Asks the server, and asks again if a save has made the answer out of date meanwhile. */
export const fetchUpToDate = async <Outcome>(
  path: string,
  ask: (request: TrackedRequest) => Promise<Outcome>,
): Promise<Outcome> => {
  const request = trackRequest(path);
  const outcome = await ask(request);
  return request.isSuperseded() ? ask({ ...trackRequest(path), isSuperseded: () => false }) : outcome;
};
