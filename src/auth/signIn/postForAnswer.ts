import type { Api } from '@/core/api/Api';
import { RequestFailure } from '@/core/api/RequestFailure';

/** Posts where the app server always answers with a body: an empty answer comes from something in between. */
export const postForAnswer = async (api: Api, path: string, body: object) => {
  const answer = await api.post(path, body);
  if (!answer.data) {
    throw new RequestFailure('unreachable', answer);
  }
  return answer.data;
};
