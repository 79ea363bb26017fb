import { isUnanswered, type ServerAnswer } from './RequestFailure';

/**
 * Sends a change that may be sent again, once more if no answer came: the server may have taken it, and what is shown
 * as unchanged would then be wrong.
 */
export const untilAnswered = (send: () => Promise<ServerAnswer>): Promise<ServerAnswer> =>
  send().catch((error: unknown) => {
    if (isUnanswered(error)) {
      return send();
    }
    throw error;
  });
