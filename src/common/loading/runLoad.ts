import { getCacheHitCount } from '@/core/api/answers/readWithOfflineCache';

export interface LoadOutcome {
  hasArrived: boolean;
  /** True if the load failed or was answered from the cache on the phone: it should run again with a network. */
  needsReload: boolean;
}

export const runLoad = async (load: () => Promise<boolean>): Promise<LoadOutcome> => {
  const before = getCacheHitCount();
  const hasArrived = await load().catch(() => false);
  // The count includes answers that other loads got from the cache. At worst, this load runs once too often.
  return { hasArrived, needsReload: !hasArrived || getCacheHitCount() > before };
};
