import { useState } from 'react';
import type * as v from 'valibot';
import { type Load, useLoad } from '@/common/loading/useLoad';
import { isGone } from '@/core/api/answers/RequestFailure';
import { check } from '@/core/data/check';
import { logError } from '@/core/log';
import type { AppThunk } from '@/core/store/AppThunk';

export interface Answer<Data> extends Load {
  data?: Data;
  /** It no longer exists, so trying again is no use. */
  isGone: boolean;
}

/** Loads what one screen alone shows, and forgets it with the screen. */
export const useAnswer = <const Schema extends v.GenericSchema>(
  path: string,
  schema: Schema,
): Answer<v.InferOutput<Schema>> => {
  const [answer, setAnswer] = useState<{ data?: v.InferOutput<Schema>; isGone: boolean }>({ isGone: false });
  const [loadPath] = useState(
    () =>
      (from: string): AppThunk<Promise<boolean>> =>
      async (_dispatch, _getState, { api }) => {
        try {
          const data = check(schema, (await api.get(from)).data);
          if (data !== undefined) {
            setAnswer({ data, isGone: false });
          }
          return data !== undefined;
        } catch (error) {
          logError(error);
          // What is there stays while the server can't be reached.
          if (isGone(error)) {
            setAnswer({ isGone: true });
          }
          return false;
        }
      },
  );
  return { ...useLoad(loadPath, path), ...answer };
};
