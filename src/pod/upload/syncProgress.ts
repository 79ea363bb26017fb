import type { AppDispatch } from '@/core/store/AppThunk';
import { SYNC_PROGRESS } from '@/pod/podActions';
import { isPodSnapshot, type RecordedSession } from '@/pod/RecordedSession';

/** More than ten redraws a second make no visible difference. */
const MIN_PAUSE_MS = 100;

/** Calls `onProgress` only when the progress has risen, and at most ten times a second. */
export const throttleProgress = <Rest extends unknown[]>(
  onProgress: (progress: number, ...rest: Rest) => void,
) => {
  let highest = 0;
  let reportedAt = Number.NEGATIVE_INFINITY;
  return (progress: number, ...rest: Rest) => {
    // `Math.abs`, since the phone's clock may have been set back, which would otherwise block all progress.
    const now = Date.now();
    if (progress > highest && Math.abs(now - reportedAt) >= MIN_PAUSE_MS) {
      highest = progress;
      reportedAt = now;
      onProgress(progress, ...rest);
    }
  };
};

/** Classic pods report how long a session is. A newer pod's sessions all count the same. */
const weightOf = (sessions: readonly RecordedSession[]) =>
  sessions.reduce((sum, session) => sum + (isPodSnapshot(session) ? session.estimatedNumMessages : 1), 0);

/**
 * The sync's progress in percent when `percent` of the session at `position` has been read. It reaches 100 only
 * after the last upload.
 */
export const syncProgressAt = (sessions: readonly RecordedSession[], position: number, percent: number) => {
  const total = weightOf(sessions);
  const before = weightOf(sessions.slice(0, position));
  const current = weightOf(sessions.slice(position, position + 1));
  const read = before + Math.min((current * percent) / 100, current);
  return total > 0 ? Math.min(Math.round((read / total) * 100), 99) : 0;
};

/** Reports to the store how far the session at the given position has been read. */
export const progressReporter = (dispatch: AppDispatch, sessions: readonly RecordedSession[]) => {
  const report = throttleProgress((progress, session: number) => {
    dispatch(SYNC_PROGRESS({ progress, session }));
  });
  return (position: number, percent: number) =>
    report(syncProgressAt(sessions, position, percent), position + 1);
};
