import type * as v from 'valibot';
import { parseData } from '@/core/data/parseData';
import { RequestFailure, type ServerAnswer } from './RequestFailure';

/** Checks an answer that the caller can't go on without. Throws if it has the wrong form, as if none had come. */
export const readAnswer = <const Schema extends v.GenericSchema>(
  schema: Schema,
  { data }: ServerAnswer,
): v.InferOutput<Schema> => {
  const answer = parseData(schema, data);
  if (answer === undefined) {
    throw new RequestFailure('unreachable');
  }
  return answer;
};
