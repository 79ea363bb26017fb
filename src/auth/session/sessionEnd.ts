import { MixpanelInstance } from '@/core/analytics/MixpanelInstance';
import { clearAuthToken } from '@/core/api/authToken';
import { errorReporter } from '@/core/errors/errorReporter';
import { AppEventBus, HOME_SCREEN_MOUNT_EVENT, LOGOUT_EVENT } from '@/core/events/AppEventBus';
import { setUserKiosk } from '@/core/kiosk';
import { PushNotificationService } from '@/core/push/PushNotificationService';
import { router } from '@/core/router/router';
import { resetApiBaseUrl } from '@/core/serverAddress/baseUrl';
import { cancelAll } from '@/core/session/cancellable';
import { clearKeyValueStore, PLAYER_AVATAR_KEY, removeAsyncKey } from '@/core/storage/keyValueStorage';
import type { AppThunk } from '@/core/store/AppThunk';
import { removeOldRecordings } from '@/pod/newer/oldRecordings';
import { NOTIFICATION_CLOSE } from '@/pod/podActions';
import { stopPolling } from '@/pod/polling/polling';
import { stopPodWork } from '@/pod/stopPodWork';
import { LOGOUT_USER_FAILED, logoutUserSuccess } from './logoutActions';
import { runSteps } from './runSteps';
import { shareInFlight } from './shareInFlight';

interface SessionEnd {
  /** Opens the sign-in screens. Otherwise the current screen stays, for the next user's session. */
  opensSignIn: boolean;
  /** Keeps the data of the user's own account, when they open or leave the demo. */
  keepsStoredData?: boolean;
}

const clearPushIdentity = () => {
  PushNotificationService.deleteDeviceTag('user_id');
  PushNotificationService.removeExternalUserId();
};

let ending = Promise.resolve();

/**
 * Resolves when the last session has ended completely. A new sign-in waits for this, because the remaining steps
 * would sign the new user out.
 */
export const untilSessionEnded = () => ending;

/** Ends the session on this phone, without telling the server. Every session ends here. */
export const endSession =
  ({ opensSignIn, keepsStoredData = false }: SessionEnd): AppThunk<Promise<void>> =>
  (dispatch, getState, { changeSession }) => {
    ending = runSteps(
      [
        // Runs before the token is cleared, since it still asks the server.
        () => dispatch(removeOldRecordings()),
        () => clearAuthToken(changeSession),
        () => dispatch(stopPodWork()),
        // Runs before the next screen opens, which analytics must not count as this user's visit.
        () => MixpanelInstance.reset(),
        () => errorReporter.clearPerson(),
        () => opensSignIn && router.reset('authorization'),
        () => dispatch(NOTIFICATION_CLOSE()),
        () => dispatch(stopPolling()),
        () => (keepsStoredData ? removeAsyncKey(PLAYER_AVATAR_KEY) : clearKeyValueStore()),
        resetApiBaseUrl,
        clearPushIdentity,
        () => setUserKiosk(false),
        // The next user's links must wait until their own home screen is there.
        () => AppEventBus.resetEventTriggeredFlag(HOME_SCREEN_MOUNT_EVENT),
        () => AppEventBus.emit(LOGOUT_EVENT),
        // If nobody was signed in, the state stays: the user may be filling in a sign-in form.
        () => getState().userData.userId !== null && dispatch(logoutUserSuccess()),
      ],
      (error) => dispatch(LOGOUT_USER_FAILED(String(error))),
    );
    return ending;
  };

export const logoutUser = shareInFlight(
  (): AppThunk<Promise<void>> => async (dispatch) => {
    cancelAll();
    await dispatch(endSession({ opensSignIn: true }));
  },
);
