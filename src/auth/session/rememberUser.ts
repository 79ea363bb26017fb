import { OfflineModeEnabled } from '@/core/config/AppConfig';
import { storeData, USER_DATA_KEY } from '@/core/storage/keyValueStorage';
import type { AppThunk } from '@/core/store/AppThunk';

/** Stores the current user for a start without the server. */
export const rememberUser = (): AppThunk => (_dispatch, getState) => {
  if (OfflineModeEnabled) {
    storeData(USER_DATA_KEY, getState().userData);
  }
};
