import { countRemembered } from '@/core/api/answers/readOrRemember';

export interface LoadOutcome {
  hasArrived: boolean;
  /** Failed, or answered from the phone's store: to be asked for again with a network. */
  isDue: boolean;
}

export const runLoad = async (load: () => Promise<boolean>): Promise<LoadOutcome> => {
  const before = countRemembered();
  const hasArrived = await load().catch(() => false);
  // Counts what other loads got from the phone's store meanwhile, too. At worst, this one is asked for once more.
  return { hasArrived, isDue: !hasArrived || countRemembered() > before };
};
