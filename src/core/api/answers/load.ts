import type * as v from 'valibot';
import type { Api } from '@/core/api/Api';
import { parseData } from '@/core/data/parseData';
import { AppEventBus, TOKEN_REFUSED } from '@/core/events/AppEventBus';
import { loadingStart } from '@/core/loading/loadingSlice';
import { logError } from '@/core/log';
import { isOnAppServer } from '@/core/serverAddress/baseUrl';
import type { AppAction, AppThunk } from '@/core/store/AppThunk';
import { claimLatest, fetchUpToDate, rankByAge, type TrackedRequest } from './answerAge';
import { failureOf, type RequestFailure, type ServerAnswer } from './RequestFailure';
import { isTokenRefused } from './serverErrors';

interface LoadOptions {
  /** If given, the data is requested by POST with this body. */
  body?: unknown;
  /** Sends another request in place of the one to `path`, for example through a client of `ServerApiClient`. */
  sendRequest?: (api: Api) => Promise<ServerAnswer>;
  /** Returns an action to dispatch after a failure, for screens that show why the load failed. */
  failureAction?: (failure: RequestFailure, api: Api) => AppAction | null | Promise<AppAction | null>;
  /** Marks the load as running in the `loading` slice, under this id. */
  loadingId?: string;
  /**
   * True when the slice holds only the item that was opened last, such as one session. When an item is opened again
   * without a network, the slice has lost its newer data, so the older answer from the cache is shown.
   */
  isReplacedByNext?: boolean;
}

/**
 * Loads data, checks it and stores it in the state unless it is outdated. Resolves to true when it has arrived.
 * `toAction` may return a thunk that stores the data itself and resolves to whether that was enough.
 */
export const load =
  <const Schema extends v.GenericSchema>(
    path: string,
    schema: Schema,
    toAction: (
      data: v.InferOutput<Schema>,
      request: TrackedRequest,
    ) => AppAction | AppThunk<Promise<boolean>>,
    { body, sendRequest, failureAction, loadingId, isReplacedByNext }: LoadOptions = {},
  ): AppThunk<Promise<boolean>> =>
  async (dispatch, _getState, { api }) => {
    const endLoading = loadingId === undefined ? undefined : dispatch(loadingStart(loadingId));

    const askServer = () => {
      if (sendRequest) {
        return sendRequest(api);
      }
      return body === undefined ? api.get(path) : api.readByPost(path, body);
    };

    const loadOnce = async (request: TrackedRequest) => {
      const { data: unchecked, storedAt } = await askServer();
      const data = parseData(schema, unchecked);
      // After a save, `fetchUpToDate` asks again, so this answer is not stored.
      if (data === undefined || request.isSuperseded()) {
        return false;
      }
      const rankedRequest = rankByAge(request, storedAt);
      const action = toAction(data, rankedRequest);
      if (typeof action === 'function') {
        return dispatch(action);
      }
      const mayShowAgain = isReplacedByNext && storedAt !== undefined;
      if (mayShowAgain || claimLatest(JSON.stringify([action.type, path, body]), rankedRequest)) {
        dispatch(action);
      }
      // If a later request was faster, its newer data is there already.
      return true;
    };

    const loadOrReportFailure = async (request: TrackedRequest) => {
      try {
        return await loadOnce(request);
      } catch (error) {
        const action = await failureAction?.(failureOf(error), api);
        if (action && !request.isSuperseded()) {
          dispatch(action);
        }
        throw error;
      }
    };

    try {
      return await fetchUpToDate(path, loadOrReportFailure);
    } catch (error) {
      logError(error);
      // Only the app server gets the token, so another service's refusal says nothing about it.
      if (api.token && isOnAppServer(path) && isTokenRefused(failureOf(error))) {
        AppEventBus.emit(TOKEN_REFUSED);
      }
      return false;
    } finally {
      endLoading?.();
    }
  };
