import type * as v from 'valibot';
import { parseData } from '@/core/data/parseData';
import { RequestFailure, type ServerAnswer } from './RequestFailure';

/**
 * Checks an answer that the caller can't continue without. Throws if its form is wrong, as if no answer had
 * arrived.
 */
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
