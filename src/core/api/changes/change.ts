import { createAction } from '@reduxjs/toolkit';
import { AppEventBus, SERVER_CHANGED } from '@/core/events/AppEventBus';
import { forgetDays, forgetSession } from '@/core/storage/keyValueStorage';
import type { AppThunk } from '@/core/store/AppThunk';

/** What a save can change on the server. */
export type Subject = 'sessions' | 'schedule' | 'plan' | 'profile' | 'units' | 'teams';

export interface Change {
  subject: Subject;
  /** The first changed day and the day after the last, in milliseconds. Without them, any day may have changed. */
  from?: number;
  to?: number;
  /** The session that was set up or deleted. */
  sessionId?: number;
}

/** Whether a change may concern the time from `start` to `end` or, without an `end`, the moment `start`. */
export const touches = (
  { from = 0, to = Number.POSITIVE_INFINITY }: Change,
  start: number,
  end = start + 1,
) => start < to && end > from;

/** Tells the slices that the server has saved a change. */
export const CHANGED = createAction<Change>(SERVER_CHANGED);

/**
 * Makes screens that show changed data load it again. `isMade` is false after a failed save, which the server may
 * have made all the same.
 */
export const tellChange =
  (change: Change, isMade = true): AppThunk<Promise<void>> =>
  async (dispatch, _getState, { api }) => {
    if (isMade) {
      dispatch(CHANGED(change));
    }
    if (change.from !== undefined) {
      // Otherwise a deleted session would show again as soon as there is no network.
      await forgetDays(change.from, change.to);
    }
    if (isMade && change.sessionId !== undefined) {
      // Otherwise the session would look as it did before the change while there is no network.
      await forgetSession(change.sessionId);
    }
    if (!api.signal.aborted) {
      AppEventBus.emit(SERVER_CHANGED, change);
    }
  };
