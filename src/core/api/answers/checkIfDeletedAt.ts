import { LOOK_UP_OPTIONS } from '@/core/api/changes/createOnce';
import type { AppThunk } from '@/core/store/AppThunk';
import { isGone } from './RequestFailure';

/** Asks the server whether the item at this path was deleted. False if the server can't be reached. */
export const checkIfDeletedAt =
  (path: string): AppThunk<Promise<boolean>> =>
  (_dispatch, _getState, { api }) =>
    api.direct.get(path, LOOK_UP_OPTIONS).then(() => false, isGone);
