import { isStorable, keepAnswer, lastAnswer } from '@/core/api/offlineCache';
import { type ServerRequest, sendRead } from '@/core/api/transport';
import { ConnectivityManager, isOffline } from '@/core/connectivity/ConnectivityManager';
import { hasEnded, type Session } from '@/core/session/session';
import { sleep } from '@/core/time/waiting';
import { noteQuestion } from './answerAge';
import { isUnanswered, RequestFailure, type ServerAnswer } from './RequestFailure';

/** A request on its way. */
interface Reading {
  session: Session | null;
  answer: Promise<ServerAnswer>;
  isOvertaken: () => boolean;
  /** A caller has stopped waiting, and will ask again as soon as this answer shows that the server is back. */
  isLate: boolean;
}

const LATE_ANSWER_HOLDS_MS = 1000;

const readings = new Map<string, Reading>();

const begin = (key: string, request: ServerRequest): Reading => {
  const { path, session } = request;
  const { isOvertaken } = noteQuestion(path);
  const reading: Reading = { session, answer: sendRead(request), isOvertaken, isLate: false };
  const forget = () => {
    if (readings.get(key) === reading) {
      readings.delete(key);
    }
  };
  readings.set(key, reading);
  reading.answer.then((answer) => {
    if (reading.isLate) {
      setTimeout(forget, LATE_ANSWER_HOLDS_MS);
    } else {
      forget();
    }
    // An answer that arrives after its session's end is not stored: its user has signed out.
    if (isStorable(request) && !isOvertaken() && !(session && hasEnded(session))) {
      keepAnswer(path, answer);
    }
  }, forget);
  return reading;
};

/** After so long without an answer, the app finds out whether the server is there at all. */
const SILENCE_MS = 10_000;

const isAnswered = (answer: Promise<ServerAnswer>) => {
  const heard = answer.then(
    () => true,
    (error: unknown) => !isUnanswered(error),
  );
  return Promise.race([heard, sleep(isOffline() ? 0 : SILENCE_MS)]);
};

let rememberedCount = 0;

/** Counts the answers that came from the cache on the phone instead of the server. */
export const countRemembered = () => rememberedCount;

const remember = async (request: ServerRequest): Promise<ServerAnswer | null> => {
  const answer = isOffline() && isStorable(request) ? await lastAnswer(request.path) : null;
  if (!answer) {
    return null;
  }
  rememberedCount += 1;
  return answer;
};

/**
 * Without a network, the last stored answer stands in for the server's. When a request fails or gets no answer in
 * time, the app first asks the server for its status: while the server can be reached, a failure is never hidden.
 */
export const readOrRemember = async (request: ServerRequest): Promise<ServerAnswer> => {
  const remembered = await remember(request);
  if (remembered) {
    return remembered;
  }
  // Two callers who ask for the same thing at the same time share one request.
  const key = JSON.stringify([request.path, request.body, request.options]);
  const known = readings.get(key);
  const joined = known?.session === request.session && !known.isOvertaken() ? known : undefined;
  const reading = joined ?? begin(key, request);
  if (await isAnswered(reading.answer)) {
    return reading.answer;
  }
  if (await ConnectivityManager.getInstance().isServerThere()) {
    // The shared request may have been sent over a network that the phone has left since, so it is sent again.
    return (joined ? begin(key, request) : reading).answer;
  }
  const stored = await remember(request);
  reading.isLate = true;
  if (!stored) {
    throw new RequestFailure('unreachable');
  }
  return stored;
};
