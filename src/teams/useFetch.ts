import { useState } from 'react';
import type * as v from 'valibot';
import { type Load, useLoad } from '@/common/loading/useLoad';
import { load } from '@/core/api/answers/load';
import { isGone } from '@/core/api/answers/RequestFailure';

export interface FetchResult<Data> extends Load {
  data?: Data;
  /** True when the server no longer has the data, so that trying again is of no use. */
  isGone: boolean;
}

/** Loads data for a single screen, and keeps them only while it is open. */
export const useFetch = <const Schema extends v.GenericSchema>(
  path: string,
  schema: Schema,
): FetchResult<v.InferOutput<Schema>> => {
  const [answer, setAnswer] = useState<{ data?: v.InferOutput<Schema>; isGone: boolean }>({ isGone: false });
  // Must stay the same function while the screen is open, because `useLoad` loads again when it changes.
  const [loadPath] = useState(() => (from: string) => {
    const storeAnswer = (data: v.InferOutput<Schema>) => async () => {
      setAnswer({ data, isGone: false });
      return true;
    };
    return load(from, schema, storeAnswer, {
      failureAction: (failure) => {
        // Data that have arrived stay on screen while the server can't be reached.
        if (isGone(failure)) {
          setAnswer({ isGone: true });
        }
        return null;
      },
    });
  });
  return { ...useLoad(loadPath, path), ...answer };
};
