import { ConnectivityManager } from '@/core/connectivity/ConnectivityManager';

/** Counts requests and ended saves in the order in which they happen. */
let moment = 0;

const lastSaves = new Map<string, number>();
const latestRanks = new Map<string, number>();

/** "session/7" and "sessions/7/unset" are about the same. */
const subjectOf = (path: string) => path.replace(/s?([/?].*)?$/, '');

/** What lies on the calendar's days. */
const ON_CALENDAR = ['session', 'trainingplan', 'weeksetup', 'coaching'];
const CALENDAR = ['calendar', 'daycard'];

const note = (subject: string) => lastSaves.set(subject, moment);

/** To be called when a save has ended, also without an answer: the server may have it all the same. */
export const noteSave = (path: string) => {
  moment += 1;
  const subject = subjectOf(path);
  note(subject);
  if (ON_CALENDAR.includes(subject)) {
    CALENDAR.forEach(note);
  }
};

export interface Question {
  /** Its place in the order of all requests. 0 when the phone's store answers, which any answer of the server beats. */
  readonly rank: number;
  /** Whether something was saved since then that the answer may not know of. */
  readonly isOvertaken: () => boolean;
}

/** Whether no later request has told about `subject` yet. Remembers this one as the latest. */
export const isLatest = (subject: string, { rank }: Question) => {
  const isNews = rank >= (latestRanks.get(subject) ?? 0);
  if (isNews) {
    latestRanks.set(subject, rank);
  }
  return isNews;
};

const createQuestion = (isOvertaken: Question['isOvertaken']): Question => ({
  rank: ConnectivityManager.getInstance().isOfflineModeOn() ? 0 : moment,
  isOvertaken,
});

/** Asks, and once more if the answer was overtaken by a save. */
export const askAgainAfterSave = async <Outcome>(
  path: string,
  ask: (question: Question) => Promise<Outcome>,
): Promise<Outcome> => {
  moment += 1;
  const askedAt = moment;
  const isOvertaken = () => (lastSaves.get(subjectOf(path)) ?? 0) > askedAt;
  const outcome = await ask(createQuestion(isOvertaken));
  if (!isOvertaken()) {
    return outcome;
  }
  moment += 1;
  return ask(createQuestion(() => false));
};
