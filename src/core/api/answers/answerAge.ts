import type { Subject } from '@/core/api/changes/change';
import { bySession } from '@/core/session/bySession';

/** What the answers to a path tell of, by how it begins. A save there changes the first. */
const SUBJECTS: readonly (readonly [RegExp, ...(Subject | 'choice')[]])[] = [
  // Which squad or page is shown first: only the teams' answer tells of it.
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

/** What is not named above tells of itself alone. */
export const subjectsOf = (path: string): readonly [string, ...string[]] => {
  const [, ...subjects] = SUBJECTS.find(([beginning]) => beginning.test(path)) ?? [];
  const [first = path.replace(/[/?].*$/, ''), ...others] = subjects;
  return [first, ...others];
};

/** Counts requests and ended saves in the order in which they happen. */
let moment = 0;

const lastSaves = new Map<string, number>();
const latestRanks = bySession(() => new Map<string, number>());

/** To be called when a save has ended, also without an answer: the server may have it all the same. */
export const noteSave = (path: string) => {
  moment += 1;
  lastSaves.set(subjectsOf(path)[0], moment);
};

export interface Question {
  /** Its place in the order of all requests. Below 0 when the phone's store answers, which any answer of the server beats. */
  readonly rank: number;
  /** Whether something was saved since then that the answer may not know of. */
  readonly isOvertaken: () => boolean;
}

export const noteQuestion = (path: string): Question => {
  moment += 1;
  const rank = moment;
  return {
    rank,
    isOvertaken: () => subjectsOf(path).some((subject) => (lastSaves.get(subject) ?? 0) > rank),
  };
};

export const isStored = ({ rank }: Question) => rank < 0;

/** Whether no later request has told about `subject` yet. Remembers this one as the latest. */
export const isLatest = (subject: string, { rank }: Question) => {
  const ranks = latestRanks();
  const isNews = rank >= (ranks.get(subject) ?? rank);
  if (isNews) {
    ranks.set(subject, rank);
  }
  return isNews;
};

/** Asks, and once more if the answer was overtaken by a save. */
export const askAgainAfterSave = async <Outcome>(
  path: string,
  ask: (question: Question) => Promise<Outcome>,
): Promise<Outcome> => {
  const question = noteQuestion(path);
  const outcome = await ask(question);
  return question.isOvertaken() ? ask({ ...noteQuestion(path), isOvertaken: () => false }) : outcome;
};
