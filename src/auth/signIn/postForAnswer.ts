import type { Api } from '@/core/api/Api';
import { RequestFailure } from '@/core/api/RequestFailure';

/** The server says yes with a body of its own; an empty one comes from something on the way to it. */
export const postForAnswer = async (api: Api, path: string, body: object) => {
  const answer = await api.post(path, body);
  if (!answer.data) {
    throw new RequestFailure('unreachable', answer);
  }
  return answer.data;
};
