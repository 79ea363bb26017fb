import { failureOf, type ServerAnswer } from '@/core/api/answers/RequestFailure';

/** Whoever has waited longer is told at once. */
const QUICK_MS = 2000;

/**
 * Sends a change that may be sent again, once more if no answer came: the server may have taken it, and what is shown
 * as unchanged would then be wrong.
 */
export const untilAnswered = (send: () => Promise<ServerAnswer>): Promise<ServerAnswer> => {
  const sentAt = Date.now();
  return send().catch((error: unknown) => {
    const { kind, response } = failureOf(error);
    if (kind === 'unreachable' && !response && Date.now() - sentAt < QUICK_MS) {
      return send();
    }
    throw error;
  });
};
