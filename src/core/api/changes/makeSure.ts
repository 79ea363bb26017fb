import { RequestFailure, type ServerAnswer } from '@/core/api/answers/RequestFailure';
import { logError } from '@/core/log';

/** An empty text or record, as a proxy may give it in the server's place. */
export const saysNothing = ({ data }: ServerAnswer) =>
  !data || (typeof data === 'object' && Object.keys(data).length === 0);

/**
 * Resolves to true when the server has made a change that was sent. After a failure it may have made it all the same,
 * and a success without a word may be a proxy's: `isMade` then looks for the change on the server. Its undefined
 * says that the server could not be asked.
 */
export const makeSure = async (
  sending: Promise<ServerAnswer>,
  isMade: () => Promise<boolean | undefined>,
): Promise<boolean> => {
  let hasSucceeded = true;
  try {
    if (!saysNothing(await sending)) {
      return true;
    }
  } catch (error) {
    logError(error);
    hasSucceeded = false;
  }
  return (await isMade()) ?? hasSucceeded;
};

/** Whoever has waited for a change in vain is not kept as long again by the question what became of it. */
export const WHAT_BECAME_OF_IT = { timeoutMs: 15_000 } as const;

/**
 * The same for whoever goes on with the answer: rejects unless the change was made. `isMade` may reject where the server
 * can't be asked.
 */
export const sendSurely = async (
  sending: Promise<ServerAnswer>,
  isMade: () => Promise<boolean | undefined>,
): Promise<ServerAnswer> => {
  if (await makeSure(sending, () => isMade().catch(() => undefined))) {
    return sending.catch(() => ({ status: 200, data: {} }));
  }
  await sending;
  throw new RequestFailure('unreachable');
};
