import { isStorable, keepAnswer, lastAnswer } from '@/core/api/offlineCache';
import { type ServerRequest, send } from '@/core/api/transport';
import { ConnectivityManager } from '@/core/connectivity/ConnectivityManager';
import { hasEnded, type Session } from '@/core/session/session';
import { noteQuestion } from './answerAge';
import { isUnanswered, type ServerAnswer } from './RequestFailure';

/** A request on its way. */
interface Reading {
  session: Session | null;
  answer: Promise<ServerAnswer>;
  isOvertaken: () => boolean;
  /** Somebody went on with a stored answer. They ask again as soon as this one is there. */
  isLate: boolean;
  arrivedAt?: number;
}

const LATE_ANSWER_HOLDS_MS = 1000;

const readings = new Map<string, Reading>();

const isStillGood = ({ session, isOvertaken, arrivedAt = Date.now() }: Reading, request: ServerRequest) =>
  session === request.session && !isOvertaken() && Math.abs(Date.now() - arrivedAt) < LATE_ANSWER_HOLDS_MS;

const begin = (key: string, request: ServerRequest): Reading => {
  const { path, session } = request;
  const answer = send(request);
  const reading: Reading = { session, answer, isOvertaken: noteQuestion(path).isOvertaken, isLate: false };
  const end = () => {
    if (reading.isLate) {
      reading.arrivedAt = Date.now();
    } else if (readings.get(key) === reading) {
      readings.delete(key);
    }
  };
  readings.set(key, reading);
  answer.then((given) => {
    end();
    // One that arrives after its session's end belongs to somebody who has left.
    if (isStorable(request) && !(session && hasEnded(session))) {
      keepAnswer(path, given);
    }
  }, end);
  return reading;
};

/** After so long without an answer, the app finds out whether the server is there at all. */
const SILENCE_MS = 10_000;

const isAnswered = (answer: Promise<ServerAnswer>) =>
  new Promise<boolean>((resolve) => {
    const timer = setTimeout(() => resolve(false), SILENCE_MS);
    const end = (isHeard: boolean) => {
      clearTimeout(timer);
      resolve(isHeard);
    };
    answer.then(
      () => end(true),
      (error: unknown) => end(!isUnanswered(error)),
    );
  });

let rememberedCount = 0;

/** Grows with each answer that the phone's store gives in the server's place. */
export const countRemembered = () => rememberedCount;

const remember = async (request: ServerRequest): Promise<ServerAnswer | null> => {
  const isWanted = ConnectivityManager.getInstance().isOfflineModeOn() && isStorable(request);
  const answer = isWanted ? await lastAnswer(request.path) : null;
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
  const joined = known && isStillGood(known, request) ? known : undefined;
  const reading = joined ?? begin(key, request);
  if (await isAnswered(reading.answer)) {
    return reading.answer;
  }
  if (await ConnectivityManager.getInstance().isServerThere()) {
    // The connection in which somebody else had asked may be gone with the network of then.
    return (joined ? begin(key, request) : reading).answer;
  }
  const stored = await remember(request);
  reading.isLate ||= stored !== null;
  return stored ?? reading.answer;
};
