import { getCacheHitCount } from '@/core/api/answers/readWithOfflineCache';

export interface LoadOutcome {
  hasArrived: boolean;
  /** True if the load failed or was answered from the cache on the phone: it should run again with a network. */
  needsReload: boolean;
}

export const runLoad = async (load: () => Promise<boolean>): Promise<LoadOutcome> => {
  const before = getCacheHitCount();
  const hasArrived = await load().catch(() => false);
  // The count includes other loads' answers from the cache. At worst, this load runs once more than needed.
  return { hasArrived, needsReload: !hasArrived || getCacheHitCount() > before };
};
