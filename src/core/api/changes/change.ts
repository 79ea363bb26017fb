import { createAction } from '@reduxjs/toolkit';
import { AppEventBus, SERVER_CHANGED } from '@/core/events/AppEventBus';
import { forgetDays, forgetSession } from '@/core/storage/keyValueStorage';
import type { AppThunk } from '@/core/store/AppThunk';

/** What a save can change on the server. */
export type Subject = 'sessions' | 'schedule' | 'plan' | 'profile' | 'units' | 'teams';

export interface Change {
  subject: Subject;
  /** The first day that it touches, and the one after the last. Without both, it touches whatever is shown. */
  from?: number;
  to?: number;
  /** The session that was set up or deleted. */
  sessionId?: number;
}

/** Whether a change may touch what lies between two moments, or at one. */
export const touches = (
  { from = 0, to = Number.POSITIVE_INFINITY }: Change,
  start: number,
  end = start + 1,
) => start < to && end > from;

/** For the slices: the server has a change. */
export const CHANGED = createAction<Change>(SERVER_CHANGED);

/**
 * Lets what is on screen ask anew by itself. `isMade` is false after a failure, since the server may have the change all
 * the same.
 */
export const tellChange =
  (change: Change, isMade = true): AppThunk<Promise<void>> =>
  async (dispatch, _getState, { api }) => {
    if (isMade) {
      dispatch(CHANGED(change));
    }
    if (change.from !== undefined) {
      // What was deleted must not come back without a network.
      await forgetDays(change.from, change.to);
    }
    if (isMade && change.sessionId !== undefined) {
      // Nor may what was changed look as it did before.
      await forgetSession(change.sessionId);
    }
    if (!api.signal.aborted) {
      AppEventBus.emit(SERVER_CHANGED, change);
    }
  };
