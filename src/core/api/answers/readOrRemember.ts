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
  /** Somebody went on without it. They ask again as soon as it is there. */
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
    // One that arrives after its session's end belongs to somebody who has left.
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

/** Grows with each answer that the phone's store gives in the server's place. */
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
 * Without a network, the last stored answer stands in for the server's. The request finds that out itself: when it
 * fails, or stays without an answer, the server is asked for its status. A failure while that is there is never hidden.
 */
export const readOrRemember = async (request: ServerRequest): Promise<ServerAnswer> => {
  const remembered = await remember(request);
  if (remembered) {
    return remembered;
  }
  // What is on its way already is not asked for a second time.
  const key = JSON.stringify([request.path, request.body, request.options]);
  const known = readings.get(key);
  const joined = known?.session === request.session && !known.isOvertaken() ? known : undefined;
  const reading = joined ?? begin(key, request);
  if (await isAnswered(reading.answer)) {
    return reading.answer;
  }
  if (await ConnectivityManager.getInstance().isServerThere()) {
    // The connection in which somebody else had asked may be gone with the network of then.
    return (joined ? begin(key, request) : reading).answer;
  }
  const stored = await remember(request);
  reading.isLate = true;
  if (!stored) {
    throw new RequestFailure('unreachable');
  }
  return stored;
};
