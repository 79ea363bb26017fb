import { cacheAnswer, getCachedAnswer, isCacheable } from '@/core/api/offlineCache';
import { type ServerRequest, sendRead } from '@/core/api/transport';
import { ConnectivityManager, isOffline } from '@/core/connectivity/ConnectivityManager';
import { hasEnded, type Session } from '@/core/session/session';
import { sleep } from '@/core/time/waiting';
import { trackRequest } from './answerAge';
import { isUnanswered, RequestFailure, type ServerAnswer } from './RequestFailure';

/** A request that still waits for its answer. Callers that want the same data share it. */
interface PendingRead {
  session: Session | null;
  answer: Promise<ServerAnswer>;
  isSuperseded: () => boolean;
  /**
   * True once a caller has given up waiting. The late answer then shows that the server is back, so the caller asks
   * again, and gets this answer.
   */
  isGivenUp: boolean;
}

/** How long a late answer is kept for callers that ask again. */
const LATE_ANSWER_REUSE_MS = 1000;

const pendingReads = new Map<string, PendingRead>();

const keyOf = ({ path, body, options }: ServerRequest) => JSON.stringify([path, body, options]);

const startRead = (request: ServerRequest): PendingRead => {
  const { path, session } = request;
  const key = keyOf(request);
  const { isSuperseded } = trackRequest(path);
  const pendingRead: PendingRead = { session, answer: sendRead(request), isSuperseded, isGivenUp: false };
  const forget = () => {
    if (pendingReads.get(key) === pendingRead) {
      pendingReads.delete(key);
    }
  };
  pendingReads.set(key, pendingRead);
  pendingRead.answer.then((answer) => {
    if (pendingRead.isGivenUp) {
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

/** The pending request for the same data, unless it belongs to another session or a save has made it out of date. */
const findPendingRead = (request: ServerRequest) => {
  const pendingRead = pendingReads.get(keyOf(request));
  return pendingRead?.session === request.session && !pendingRead.isSuperseded() ? pendingRead : undefined;
};

/** After waiting this long for an answer, the app checks whether the server can be reached at all. */
const ANSWER_WAIT_MS = 10_000;

/** While the phone is offline, this does not wait, so that the caller checks the server at once. */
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

/** Resolves to null while the server can be reached, since its own answer is newer. */
const readFromCacheIfOffline = async (request: ServerRequest): Promise<ServerAnswer | null> => {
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
  const cached = await readFromCacheIfOffline(request);
  if (cached) {
    return cached;
  }
  const shared = findPendingRead(request);
  const pendingRead = shared ?? startRead(request);
  if (await isAnsweredInTime(pendingRead.answer)) {
    return pendingRead.answer;
  }
  if (await ConnectivityManager.getInstance().checkServerOrGoOffline()) {
    // The shared request may have been sent over a network that the phone has left since, so it is sent again.
    return (shared ? startRead(request) : pendingRead).answer;
  }
  // The check has found that the phone is offline, so the cache may be used now.
  const stored = await readFromCacheIfOffline(request);
  pendingRead.isGivenUp = true;
  if (!stored) {
    throw new RequestFailure('unreachable');
  }
  return stored;
};
