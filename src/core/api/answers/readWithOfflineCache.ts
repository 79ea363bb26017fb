import { cacheAnswer, getCachedAnswer, isCacheable } from '@/core/api/offlineCache';
import { type ServerRequest, sendRead } from '@/core/api/transport';
import { ConnectivityManager, isOffline } from '@/core/connectivity/ConnectivityManager';
import { hasEnded, type Session } from '@/core/session/session';
import { sleep } from '@/core/time/waiting';
import { trackRequest } from './answerAge';
import { isUnanswered, RequestFailure, type ServerAnswer } from './RequestFailure';

/** A request that still waits for its answer. */
interface PendingRead {
  session: Session | null;
  answer: Promise<ServerAnswer>;
  isSuperseded: () => boolean;
  /** A caller has stopped waiting, and will ask again as soon as this answer shows that the server is back. */
  isLate: boolean;
}

const LATE_ANSWER_REUSE_MS = 1000;

const pendingReads = new Map<string, PendingRead>();

const startRead = (key: string, request: ServerRequest): PendingRead => {
  const { path, session } = request;
  const { isSuperseded } = trackRequest(path);
  const pendingRead: PendingRead = { session, answer: sendRead(request), isSuperseded, isLate: false };
  const forget = () => {
    if (pendingReads.get(key) === pendingRead) {
      pendingReads.delete(key);
    }
  };
  pendingReads.set(key, pendingRead);
  pendingRead.answer.then((answer) => {
    if (pendingRead.isLate) {
      setTimeout(forget, LATE_ANSWER_REUSE_MS);
    } else {
      forget();
    }
    // An answer that arrives after its session's end is not stored: its user has signed out.
    if (isCacheable(request) && !isSuperseded() && !(session && hasEnded(session))) {
      cacheAnswer(path, answer);
    }
  }, forget);
  return pendingRead;
};

/** After waiting this long for an answer, the app checks whether the server can be reached at all. */
const ANSWER_WAIT_MS = 10_000;

const isAnsweredInTime = (answer: Promise<ServerAnswer>) => {
  const answered = answer.then(
    () => true,
    (error: unknown) => !isUnanswered(error),
  );
  return Promise.race([answered, sleep(isOffline() ? 0 : ANSWER_WAIT_MS)]);
};

let cacheHitCount = 0;

/** Counts the answers that came from the cache on the phone instead of the server. */
export const getCacheHitCount = () => cacheHitCount;

const readFromCache = async (request: ServerRequest): Promise<ServerAnswer | null> => {
  const answer = isOffline() && isCacheable(request) ? await getCachedAnswer(request.path) : null;
  if (!answer) {
    return null;
  }
  cacheHitCount += 1;
  return answer;
};

/**
 * Reads from the server or, without a network, from the cache. When a request fails or gets no answer in time, the
 * app first asks the server for its status: while the server can be reached, a failure is never hidden.
 */
export const readWithOfflineCache = async (request: ServerRequest): Promise<ServerAnswer> => {
  const cached = await readFromCache(request);
  if (cached) {
    return cached;
  }
  // Two callers that request the same data at the same time share one request.
  const key = JSON.stringify([request.path, request.body, request.options]);
  const known = pendingReads.get(key);
  const shared = known?.session === request.session && !known.isSuperseded() ? known : undefined;
  const pendingRead = shared ?? startRead(key, request);
  if (await isAnsweredInTime(pendingRead.answer)) {
    return pendingRead.answer;
  }
  if (await ConnectivityManager.getInstance().checkServerOrGoOffline()) {
    // The shared request may have been sent over a network that the phone has left since, so it is sent again.
    return (shared ? startRead(key, request) : pendingRead).answer;
  }
  const stored = await readFromCache(request);
  pendingRead.isLate = true;
  if (!stored) {
    throw new RequestFailure('unreachable');
  }
  return stored;
};
