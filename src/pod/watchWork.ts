import type { RootState } from '@/app/rootReducer';

/**
 * Call it before a question whose answer changes what is known of a pod. Returns a function that tells whether other
 * work on pods has begun since: that then knows more than the answer.
 */
export const watchWork = (getState: () => RootState) => {
  const { worksBegun } = getState().pod;
  return () => getState().pod.worksBegun !== worksBegun;
};
