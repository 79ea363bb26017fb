import type { RootState } from '@/app/rootReducer';

/**
 * Call this before a request whose answer will change the pod in the store. The returned function says whether
 * other work on pods has begun since, which makes the answer outdated.
 */
export const watchForNewWork = (getState: () => RootState) => {
  const { startedWorkCount } = getState().pod;
  return () => getState().pod.startedWorkCount !== startedWorkCount;
};
