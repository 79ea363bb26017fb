import * as v from 'valibot';
import { OfflineModeEnabled, SERVER_ROUTING_ENDPOINT } from '@/core/config/AppConfig';
import { answerKey, asyncRemoveOldKeys, retrieveData, storeData } from '@/core/storage/keyValueStorage';
import type { ServerAnswer } from './answers/RequestFailure';
import { AUTH_DEMO_USER, PRODUCT_EDITORIAL, SSO_SIGNIN, SYSTEM_STATUS, TREVANI_EDITORIAL } from './endpoints';
import type { ServerRequest } from './transport';

const OfflineCacheRecord = v.object({
  /** Despite its name, this is the server's answer. */
  request: v.object({ status: v.number(), data: v.unknown() }),
  /** Milliseconds since 1970. */
  dateAdded: v.number(),
});

/** The path of a player's avatar, which is stored separately. */
const PLAYER_AVATAR_REGEX = /player\/[0-9]*\/avatar/;
const EDITORIALS: readonly string[] = [TREVANI_EDITORIAL, PRODUCT_EDITORIAL];

const isRoutingRequest = (path: string) =>
  SERVER_ROUTING_ENDPOINT !== undefined && path.startsWith(`${SERVER_ROUTING_ENDPOINT}/server/2`);

/** Whether the path belongs to a sign-in, whose answer contains a session token. */
const isSignIn = (path: string) => path === AUTH_DEMO_USER || path.startsWith(SSO_SIGNIN({ ssoKey: '' }));

/** The path of an answer for several days, which is stored day by day instead. */
const DAYS_REGEX = /^daycards\/[^/]+\/range\//;

export const isCacheable = ({ method, path }: Pick<ServerRequest, 'method' | 'path'>) =>
  (method === 'GET' || EDITORIALS.includes(path)) &&
  path !== SYSTEM_STATUS &&
  !DAYS_REGEX.test(path) &&
  !isRoutingRequest(path) &&
  !isSignIn(path) &&
  !PLAYER_AVATAR_REGEX.test(path);

/** The content service's access token is part of the URL, and must not be stored unencrypted. */
const ACCESS_TOKEN = /([?&]access_token=)[^&#]*/g;

/** The path of trends contains today's date. Stored without it, yesterday's trends can still be found today. */
const DATE_OF_TRENDS = /^(trends\/)\d+\//;

const keyOf = (path: string) => answerKey(path.replace(ACCESS_TOKEN, '$1').replace(DATE_OF_TRENDS, '$1'));

/** The last stored answer, for screens that show it until the server answers again. */
export const getCachedAnswer = async (path: string): Promise<ServerAnswer | null> => {
  const record = await retrieveData(keyOf(path));
  return v.is(OfflineCacheRecord, record) ? { ...record.request, storedAt: record.dateAdded } : null;
};

/**
 * Old answers are deleted once in each run, and only after the server has answered, since it can then send new
 * ones.
 */
let hasRemovedOldAnswers = false;

/** Stores an answer for use without a network, or a part of an answer that may later be requested alone. */
export const cacheAnswer = (path: string, { status, data }: ServerAnswer) => {
  if (!OfflineModeEnabled) {
    return;
  }
  const record: v.InferOutput<typeof OfflineCacheRecord> = {
    request: { status, data },
    dateAdded: Date.now(),
  };
  storeData(keyOf(path), record);
  if (!hasRemovedOldAnswers) {
    hasRemovedOldAnswers = true;
    asyncRemoveOldKeys();
  }
};
