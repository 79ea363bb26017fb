import { OfflineModeEnabled } from '@/core/config/AppConfig';
import { storeData, USER_DATA_KEY } from '@/core/storage/keyValueStorage';
import type { AppThunk } from '@/core/store/AppThunk';

/** Keeps the user as he is now for a start without the server. */
export const rememberUser = (): AppThunk => (_dispatch, getState) => {
  if (OfflineModeEnabled) {
    storeData(USER_DATA_KEY, getState().userData);
  }
};
