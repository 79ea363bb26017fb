import type { RootState } from '@/app/rootReducer';

/**
 * Call it before a request that will change what the store holds of a pod. Returns a function that says whether
 * other work on pods has begun since, which makes the answer outdated.
 */
export const watchForNewWork = (getState: () => RootState) => {
  const { startedWorkCount } = getState().pod;
  return () => getState().pod.startedWorkCount !== startedWorkCount;
};
