import { loadNoDeviceData } from '@/core/appSettings/loadAppSettings';
import { OfflineModeEnabled } from '@/core/config/AppConfig';
import { AppEventBus, CLOSE_LOAD_LIGHTBOX, HOME_SCREEN_MOUNT_EVENT } from '@/core/events/AppEventBus';
import { setUserKiosk } from '@/core/kiosk';
import { getSports, getSubPositions } from '@/core/reference/loadReferenceLists';
import { asyncRemoveOldKeys } from '@/core/storage/keyValueStorage';
import type { AppThunk } from '@/core/store/AppThunk';
import { loadAvatar } from '@/profile/avatar/avatar';
import { getProfile } from '@/profile/loadProfile';
import { getActiveTrainingPlan } from '@/training/activeTrainingPlan';
import { getLatestSession } from './latestSession';

/** What the home screen needs of the server. The splash ends with it, whatever came of it. */
export const loadHome =
  (): AppThunk<Promise<void>> =>
  async (dispatch, getState, { api }) => {
    const { playerId, isRunvikKiosk = false } = getState().userData;
    setUserKiosk(isRunvikKiosk);
    if (OfflineModeEnabled) {
      asyncRemoveOldKeys();
    }
    dispatch(loadNoDeviceData());
    dispatch(getSports());
    dispatch(getSubPositions());
    dispatch(getActiveTrainingPlan());
    if (playerId) {
      dispatch(getProfile(playerId));
      dispatch(loadAvatar(playerId));
      await dispatch(getLatestSession(playerId));
    }
    if (!api.signal.aborted) {
      AppEventBus.emit(CLOSE_LOAD_LIGHTBOX);
      AppEventBus.emit(HOME_SCREEN_MOUNT_EVENT);
    }
  };
