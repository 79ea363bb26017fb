import { createAction } from '@reduxjs/toolkit';
import { AppEventBus, SERVER_CHANGED } from '@/core/events/AppEventBus';
import { removeStoredDays, removeStoredSession } from '@/core/storage/keyValueStorage';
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
export const affects = (
  { from = 0, to = Number.POSITIVE_INFINITY }: Change,
  start: number,
  end = start + 1,
) => start < to && end > from;

/** Tells the slices that the server has saved a change. */
export const CHANGE_SAVED = createAction<Change>(SERVER_CHANGED);

/**
 * Makes screens that show changed data load it again. `isSaved` is false if it is not certain that the server has the
 * change: after a failed save, or when an item only seems to be deleted.
 */
export const announceChange =
  (change: Change, isSaved = true): AppThunk<Promise<void>> =>
  async (dispatch, _getState, { api }) => {
    if (isSaved) {
      dispatch(CHANGE_SAVED(change));
    }
    if (change.from !== undefined) {
      // Otherwise a deleted session would show again as soon as there is no network.
      await removeStoredDays(change.from, change.to);
    }
    if (isSaved && change.sessionId !== undefined) {
      // Otherwise the session would look as it did before the change while there is no network.
      await removeStoredSession(change.sessionId);
    }
    if (!api.signal.aborted) {
      AppEventBus.emit(SERVER_CHANGED, change);
    }
  };
