import { ATTENTION_ANSWERED, type Attention } from '@/attention/attentionSlice';
import { askForRating, showStoreRatingDialog } from '@/attention/rating/ratingQuestion';
import { logError } from '@/core/log';
import { PushNotificationService } from '@/core/push/PushNotificationService';
import type { AppThunk } from '@/core/store/AppThunk';
import { requestLocationPermission } from '@/pod/bluetooth/locationPermission';

/** The pop-ups that are dialogs of the phone's own system. Each resolves when the user has answered. */
const dialogs = {
  locationPermission: () => requestLocationPermission,
  pushPermission: () => PushNotificationService.requestPermission,
  rating: askForRating,
  storeRatingDialog: showStoreRatingDialog,
} satisfies Partial<Record<Attention['kind'], () => AppThunk<Promise<unknown>>>>;

export type DialogKind = keyof typeof dialogs;

/** Counts a dialog that fails as answered, so that the pop-ups behind it can open. */
export const showSystemDialog =
  (kind: DialogKind): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const ask: AppThunk<Promise<unknown>> = dialogs[kind]();
    await dispatch(ask).catch(logError);
    dispatch(ATTENTION_ANSWERED(kind));
  };
