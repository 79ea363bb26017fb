import type { Api } from '@/core/api/Api';
import { RequestFailure } from '@/core/api/RequestFailure';

/** Posts a request that the app server always answers with a body: an empty answer comes from a proxy. */
export const postForAnswer = async (api: Api, path: string, body: object) => {
  const answer = await api.post(path, body);
  if (!answer.data) {
    throw new RequestFailure('unreachable', answer);
  }
  return answer.data;
};
