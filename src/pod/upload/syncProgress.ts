import type { AppDispatch } from '@/core/store/AppThunk';
import { SYNC_PROGRESS } from '@/pod/podActions';

/** More redraws than this a second nobody sees. */
const LEAST_PAUSE_MS = 100;

/** Hands on a progress that only rises, at most ten times a second. */
export const steadyProgress = <Rest extends unknown[]>(handOn: (progress: number, ...rest: Rest) => void) => {
  let highest = 0;
  let handedOnAt = Number.NEGATIVE_INFINITY;
  return (progress: number, ...rest: Rest) => {
    const now = Date.now();
    if (progress > highest && now - handedOnAt >= LEAST_PAUSE_MS) {
      highest = progress;
      handedOnAt = now;
      handOn(progress, ...rest);
    }
  };
};

/** Reports a sync's progress to the store. */
export const progressReporter = (dispatch: AppDispatch) =>
  steadyProgress((progress, session: number) => {
    dispatch(SYNC_PROGRESS({ progress, session }));
  });
