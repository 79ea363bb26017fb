import { RequestFailure, type ServerAnswer } from './RequestFailure';

/** For what the app server always answers with a body: an empty answer comes from a proxy, and nothing was done. */
export const withBody = async (request: Promise<ServerAnswer>) => {
  const answer = await request;
  if (!answer.data) {
    throw new RequestFailure('unreachable', answer);
  }
  return answer;
};
