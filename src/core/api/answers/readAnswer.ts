import type * as v from 'valibot';
import { check } from '@/core/data/check';
import { RequestFailure, type ServerAnswer } from './RequestFailure';

/** For whoever can't go on without the answer: throws when it makes no sense, as if there were none. */
export const readAnswer = <const Schema extends v.GenericSchema>(
  schema: Schema,
  { data }: ServerAnswer,
): v.InferOutput<Schema> => {
  const answer = check(schema, data);
  if (answer === undefined) {
    throw new RequestFailure('unreachable');
  }
  return answer;
};
