import { formDestroyed } from '@/common/forms/formSlice';
import { MixpanelInstance } from '@/core/analytics/MixpanelInstance';
import { clearAuthToken } from '@/core/api/authToken';
import { errorReporter } from '@/core/errors/errorReporter';
import { AppEventBus, LOGOUT_EVENT } from '@/core/events/AppEventBus';
import { router } from '@/core/router/router';
import { resetApiBaseUrl } from '@/core/serverAddress/baseUrl';
import { clearKeyValueStore, PLAYER_AVATAR_KEY, removeAsyncKey } from '@/core/storage/keyValueStorage';
import type { AppThunk } from '@/core/store/AppThunk';
import { PushNotificationService } from '@/home/notifications/PushNotificationService';
import { BleManager } from '@/pod/link/BleManager';
import { NOTIFICATION_CLOSE } from '@/pod/podActions';
import { stopPolling } from '@/pod/polling/polling';
import { LOGOUT_USER_FAILED, logoutUserSuccess } from './logoutActions';
import { runSteps } from './runSteps';
import { shareRunning } from './shareRunning';

interface SessionEnd {
  /** Takes the user to the sign-in. Otherwise the screens stay, for the user who comes next. */
  opensSignIn: boolean;
  /** For a look at the demo: the own account's way back stays on the phone. */
  keepsStore?: boolean;
}

const forgetForms = (): AppThunk => (dispatch, getState) => {
  for (const form of Object.keys(getState().form)) {
    dispatch(formDestroyed({ form }));
  }
};

const forgetPushIdentity = () => {
  PushNotificationService.deleteDeviceTag('user_id');
  PushNotificationService.removeExternalUserId();
};

/** The one end of every session. The server is not told. */
export const endSession =
  ({ opensSignIn, keepsStore = false }: SessionEnd): AppThunk<Promise<void>> =>
  (dispatch, _getState, { changeSession }) =>
    runSteps(
      [
        () => clearAuthToken(changeSession),
        () => BleManager.resetBleModule(),
        () => opensSignIn && router.reset('authorization'),
        () => dispatch(NOTIFICATION_CLOSE()),
        () => dispatch(stopPolling()),
        () => (keepsStore ? removeAsyncKey(PLAYER_AVATAR_KEY) : clearKeyValueStore()),
        resetApiBaseUrl,
        forgetPushIdentity,
        () => dispatch(forgetForms()),
        () => AppEventBus.emit(LOGOUT_EVENT),
        () => dispatch(logoutUserSuccess()),
      ],
      (error) => dispatch(LOGOUT_USER_FAILED(String(error))),
    );

/** The sign-out that the user asks for. */
export const logoutUser = shareRunning(
  (): AppThunk<Promise<void>> => async (dispatch) => {
    await runSteps([() => MixpanelInstance.reset(), () => errorReporter.clearPerson()]);
    await dispatch(endSession({ opensSignIn: true }));
  },
);
