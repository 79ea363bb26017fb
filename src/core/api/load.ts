import type * as v from 'valibot';
import { check } from '@/core/data/check';
import { loadingStart } from '@/core/loading/loadingSlice';
import { logError } from '@/core/log';
import type { AppAction, AppThunk } from '@/core/store/AppThunk';

interface LoadOptions {
  /** Asks by POST, with this body. */
  body?: unknown;
  /** Marks the load as running in the `loading` slice, under this id. */
  loadingId?: string;
}

/** Asks for one thing, checks it and stores it. Resolves to true when it has arrived. */
export const load =
  <const Schema extends v.GenericSchema>(
    path: string,
    schema: Schema,
    received: (data: v.InferOutput<Schema>) => AppAction,
    { body, loadingId }: LoadOptions = {},
  ): AppThunk<Promise<boolean>> =>
  async (dispatch, _getState, { api }) => {
    const loaded = loadingId === undefined ? undefined : dispatch(loadingStart(loadingId));
    try {
      const { data } = await (body === undefined ? api.get(path) : api.post(path, body));
      const checked = check(schema, data);
      if (checked === undefined) {
        return false;
      }
      dispatch(received(checked));
      return true;
    } catch (error) {
      logError(error);
      return false;
    } finally {
      loaded?.();
    }
  };
