import { useState } from 'react';
import type * as v from 'valibot';
import { type Load, useLoad } from '@/common/loading/useLoad';
import { loadDeletable } from '@/core/api/answers/loadDeletable';

/** Loads data for a single screen, and keeps it only while the screen is open. */
export const useFetch = <const Schema extends v.GenericSchema>(
  path: string,
  schema: Schema,
): Load & { data?: v.InferOutput<Schema> } => {
  const [data, setData] = useState<v.InferOutput<Schema>>();
  // Must stay the same function while the screen is open, because `useLoad` loads again when it changes.
  const [loadPath] = useState(() => (from: string) => {
    const storeAnswer = (answer: v.InferOutput<Schema>) => async () => {
      setData(answer);
      return true;
    };
    return loadDeletable(from, schema, storeAnswer);
  });
  return { ...useLoad(loadPath, path), data };
};
