import { loadNoDeviceData } from '@/core/appSettings/loadAppSettings';
import { OfflineModeEnabled } from '@/core/config/AppConfig';
import { AppEventBus, CLOSE_LOAD_LIGHTBOX, HOME_SCREEN_MOUNT_EVENT } from '@/core/events/AppEventBus';
import { setUserKiosk } from '@/core/kiosk';
import { getSports, getSubPositions } from '@/core/reference/loadReferenceLists';
import { asyncRemoveOldKeys } from '@/core/storage/keyValueStorage';
import type { AppThunk } from '@/core/store/AppThunk';
import { sleep } from '@/core/time/waiting';
import { loadAvatar } from '@/profile/avatar/avatar';
import { getProfile } from '@/profile/loadProfile';
import { getActiveTrainingPlan } from '@/training/activeTrainingPlan';
import { getLatestSession } from './latestSession';

/** One silent request must not hold the app behind the splash, which takes a second more to fade. */
const PATIENCE_MS = 7000;

/** What the home screen needs of the server. The splash ends with it, and then waiting links are followed. */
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
      dispatch(loadAvatar(playerId));
      const loads = [dispatch(getProfile(playerId)), dispatch(getLatestSession(playerId))];
      await Promise.race([Promise.all(loads), sleep(PATIENCE_MS)]);
    }
    if (!api.signal.aborted) {
      AppEventBus.emit(CLOSE_LOAD_LIGHTBOX);
      AppEventBus.emit(HOME_SCREEN_MOUNT_EVENT);
    }
  };
