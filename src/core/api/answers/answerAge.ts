import type { Subject } from '@/core/api/changes/change';
import { perSession } from '@/core/session/perSession';

/** `choice`: the squad or page that the user has chosen. Only the answer with the teams contains it. */
type AnswerSubject = Subject | 'choice';

/**
 * For the beginning of each path, what its answers contain. A save to such a path changes only the first subject.
 */
const SUBJECTS: readonly (readonly [RegExp, AnswerSubject, ...AnswerSubject[]])[] = [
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
  const listed = SUBJECTS.find(([beginning]) => beginning.test(path));
  if (!listed) {
    return [path.replace(/[/?].*$/, '')];
  }
  const [, ...subjects] = listed;
  return subjects;
};

/** Numbers all requests and ended saves in the order in which they happen. */
let sequence = 0;

/** The number of the last save of each subject. */
const lastSaves = new Map<string, number>();

/** Call this when a save has ended, even without an answer, since the server may have made the change anyway. */
export const trackSave = (path: string) => {
  sequence += 1;
  lastSaves.set(subjectsOf(path)[0], sequence);
};

export interface TrackedRequest {
  /** The higher the rank, the newer the answer. Usually the request's number; see also `rankByAge`. */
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

/**
 * Ranks an answer from the cache on the phone by the time when it was stored. This rank is negative, so that every
 * answer from the server counts as newer. `storedAt` is undefined for an answer from the server.
 */
export const rankByAge = (request: TrackedRequest, storedAt: number | undefined): TrackedRequest =>
  storedAt === undefined ? request : { ...request, rank: storedAt - Number.MAX_SAFE_INTEGER };

export const isFromCache = ({ rank }: TrackedRequest) => rank < 0;

/** The highest rank that has delivered the data with each key. */
const latestRanks = perSession(() => new Map<string, number>());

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

/** Asks the server, and asks once more if a save has made the answer out of date meanwhile. */
export const fetchUpToDate = async <Outcome>(
  path: string,
  ask: (request: TrackedRequest) => Promise<Outcome>,
): Promise<Outcome> => {
  const request = trackRequest(path);
  const outcome = await ask(request);
  if (!request.isSuperseded()) {
    return outcome;
  }
  // The second answer counts in any case. Otherwise, one save after another could keep the screen from any data.
  return ask({ ...trackRequest(path), isSuperseded: () => false });
};
