import * as v from 'valibot';
import { OfflineModeEnabled, SERVER_ROUTING_ENDPOINT } from '@/core/config/AppConfig';
import { ConnectivityManager } from '@/core/connectivity/ConnectivityManager';
import { hasEnded, type Session } from '@/core/session/session';
import { answerKey, retrieveData, storeData } from '@/core/storage/keyValueStorage';
import type { ServerAnswer } from './answers/RequestFailure';
import { AUTH_DEMO_USER, PRODUCT_EDITORIAL, SSO_SIGNIN, SYSTEM_STATUS, TREVANI_EDITORIAL } from './endpoints';
import { type ServerRequest, send } from './transport';

const OfflineCacheRecord = v.object({
  request: v.object({ status: v.number(), data: v.unknown() }),
  /** Milliseconds since 1970. */
  dateAdded: v.number(),
});

/** The avatar has an entry of its own. */
const PLAYER_AVATAR_REGEX = /player\/[0-9]*\/avatar/;
const EDITORIALS: readonly string[] = [TREVANI_EDITORIAL, PRODUCT_EDITORIAL];

const isRoutingRequest = (path: string) =>
  SERVER_ROUTING_ENDPOINT !== undefined && path.startsWith(`${SERVER_ROUTING_ENDPOINT}/server/2`);

/** Answers of the sign-in family hold a session token. */
const isSignIn = (path: string) => path === AUTH_DEMO_USER || path.startsWith(SSO_SIGNIN({ ssoKey: '' }));

/** Each of its days has an entry of its own. */
const DAYS_REGEX = /^daycards\/[^/]+\/range\//;

const isStorable = (path: string) =>
  path !== SYSTEM_STATUS &&
  !DAYS_REGEX.test(path) &&
  !isRoutingRequest(path) &&
  !isSignIn(path) &&
  !PLAYER_AVATAR_REGEX.test(path);

/** The content service takes its key in the query, which must not lie in the open store. */
const keyOf = (path: string) => answerKey(path.replace(/([?&]access_token=)[^&#]*/g, '$1'));

/** The last stored answer, for screens that show it until the server answers again. */
export const lastAnswer = async (path: string) => {
  const record = await retrieveData(keyOf(path));
  return v.is(OfflineCacheRecord, record) ? record.request : null;
};

const storedAnswer = async (path: string) =>
  ConnectivityManager.getInstance().getIsInternetAvailable() || !isStorable(path) ? null : lastAnswer(path);

/** An answer that arrives after its session's end belongs to somebody who has left. */
const store = (path: string, session: Session | null, request: ServerAnswer) => {
  if (isStorable(path) && !(session && hasEnded(session))) {
    const record: v.InferOutput<typeof OfflineCacheRecord> = { request, dateAdded: Date.now() };
    storeData(keyOf(path), record);
  }
};

/** For what came as a part of another answer, and may be asked for by itself without a network. */
export const keepAnswer = (path: string, data: unknown) => {
  if (OfflineModeEnabled) {
    store(path, null, { status: 200, data });
  }
};

const answerAndStore = async (request: ServerRequest) => {
  const stored = await storedAnswer(request.path);
  if (stored) {
    return stored;
  }
  const answer = await send(request);
  store(request.path, request.session, answer);
  return answer;
};

/** Offline, the last stored answer stands in for the server's. A failure while online is never hidden. */
export const sendWithOfflineCache = async (request: ServerRequest): Promise<ServerAnswer> => {
  if (!OfflineModeEnabled) {
    return send(request);
  }
  if (request.method === 'GET') {
    return answerAndStore(request);
  }
  if (request.method === 'POST' && EDITORIALS.includes(request.path)) {
    return answerAndStore(request).catch(() => send(request));
  }
  return send(request);
};
