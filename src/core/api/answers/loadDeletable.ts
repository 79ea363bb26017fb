import type * as v from 'valibot';
import { announceChange, type Change } from '@/core/api/changes/change';
import type { AppAction, AppThunk } from '@/core/store/AppThunk';
import { load } from './load';
import { isGone } from './RequestFailure';

/** True after a success, null if the item no longer exists on the server, false after any other failure. */
export type DeletableResult = boolean | null;

/**
 * Like `load`, for a single item that somebody may delete on another phone. If the item is gone, `deletion` is
 * announced, so that screens that still show the item load again. The phone's copies stay, since a load balancer may
 * answer for a moment as if everything were gone.
 */
export const loadDeletable =
  <const Schema extends v.GenericSchema>(
    path: string,
    schema: Schema,
    toAction: (data: v.InferOutput<Schema>) => AppAction | AppThunk<Promise<boolean>>,
    deletion?: Change,
  ): AppThunk<Promise<DeletableResult>> =>
  async (dispatch) => {
    let isDeleted = false;
    const failureAction = (failure: unknown) => {
      isDeleted = isGone(failure);
      return null;
    };
    const hasArrived = await dispatch(
      load(path, schema, toAction, { isReplacedByNext: true, failureAction }),
    );
    if (isDeleted && deletion) {
      dispatch(announceChange(deletion, false));
    }
    return isDeleted ? null : hasArrived;
  };
