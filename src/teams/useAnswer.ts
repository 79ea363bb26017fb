import { useState } from 'react';
import type * as v from 'valibot';
import { type Load, useLoad } from '@/common/loading/useLoad';
import { load } from '@/core/api/answers/load';
import { isGone } from '@/core/api/answers/RequestFailure';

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
  // One function for as long as the screen is there: `useLoad` would load again for another.
  const [loadPath] = useState(() => (from: string) => {
    const take = (data: v.InferOutput<Schema>) => async () => {
      setAnswer({ data, isGone: false });
      return true;
    };
    return load(from, schema, take, {
      failed: (failure) => {
        // What is there stays while the server can't be reached.
        if (isGone(failure)) {
          setAnswer({ isGone: true });
        }
        return null;
      },
    });
  });
  return { ...useLoad(loadPath, path), ...answer };
};
