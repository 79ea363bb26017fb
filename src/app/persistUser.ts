import { OfflineModeEnabled } from '@/core/config/AppConfig';
import { answerKey, storeData, USER_DATA_KEY } from '@/core/storage/keyValueStorage';
import type { AppStore } from '@/core/store/appStore';

/** Stores the signed-in user whenever something about them changes, for a start without the server. */
export const persistUser = (store: AppStore) => {
  let stored = store.getState().userData;
  store.subscribe(() => {
    const { userData } = store.getState();
    if (OfflineModeEnabled && userData !== stored && userData.userId !== null) {
      storeData(answerKey(USER_DATA_KEY), userData);
    }
    stored = userData;
  });
};
