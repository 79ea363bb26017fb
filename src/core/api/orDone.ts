import type { ServerAnswer } from './RequestFailure';

/** Whoever has waited for a change in vain is not kept as long again by the question what became of it. */
export const WHAT_BECAME_OF_IT = { timeoutMs: 15_000 } as const;

/**
 * For a change that may be made although it failed: only its answer was lost, or another phone was quicker. `isDone`
 * asks the server itself what is so now.
 */
export const orDone = (
  change: Promise<ServerAnswer>,
  isDone: () => Promise<boolean>,
): Promise<ServerAnswer> =>
  change.catch(async (error: unknown) => {
    if (await isDone().catch(() => false)) {
      return { status: 200, data: {} };
    }
    throw error;
  });
