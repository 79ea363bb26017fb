import type { DeletableResult } from '@/core/api/answers/loadDeletable';
import { getCacheHitCount } from '@/core/api/answers/readWithOfflineCache';

export interface LoadOutcome {
  hasArrived: boolean;
  /** True if the server no longer has the content. The user may have deleted it on another phone. */
  isGone: boolean;
  /** True if the load failed or was answered from the cache on the phone: it should run again with a network. */
  needsReload: boolean;
}

export const runLoad = async (load: () => Promise<DeletableResult>): Promise<LoadOutcome> => {
  const before = getCacheHitCount();
  const result = await load().catch(() => false);
  const hasArrived = result === true;
  // The count includes other loads' answers from the cache. At worst, this load runs once more than needed.
  return { hasArrived, isGone: result === null, needsReload: !hasArrived || getCacheHitCount() > before };
};
