import { countRemembered } from '@/core/api/answers/readOrRemember';

export interface LoadOutcome {
  hasArrived: boolean;
  /** True if the load failed or was answered from the cache on the phone: it should run again with a network. */
  isDue: boolean;
}

export const runLoad = async (load: () => Promise<boolean>): Promise<LoadOutcome> => {
  const before = countRemembered();
  const hasArrived = await load().catch(() => false);
  // The count includes answers that other loads got from the cache. At worst, this load runs once too often.
  return { hasArrived, isDue: !hasArrived || countRemembered() > before };
};
