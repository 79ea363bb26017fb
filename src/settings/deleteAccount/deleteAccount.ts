import { MixpanelInstance } from '@/core/analytics/MixpanelInstance';
import { sendChange } from '@/core/api/changes/sendChange';
import { SEND_SUPPORT } from '@/core/api/endpoints';
import { buildApi, UserAccountApi } from '@/core/api/ServerApiClient';
import { AppEventBus, SHOW_DELETE_ACCOUNT_CONFIRMATION } from '@/core/events/AppEventBus';
import { logError } from '@/core/log';
import { removeUnsentData } from '@/core/storage/keyValueStorage';
import type { AppThunk } from '@/core/store/AppThunk';
import { removeAllRecordings } from '@/pod/newer/oldRecordings';
import { DELETE_ACCOUNT_SET_LOADING } from './deleteAccountSlice';

/** This timeout is short, because the account can be deleted without the note to support. */
const NOTE_TIMEOUT_MS = 10_000;

/**
 * Asks the server to delete the account, and tells support why. Resolves to true if the server has agreed. In
 * that case a confirmation opens, which signs the user out.
 */
export const deleteAccount =
  (reason: string): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { userData, deleteAccount: request } = getState();
    const { email, userId } = userData;
    if (!userId || request.isLoading) {
      return false;
    }
    dispatch(DELETE_ACCOUNT_SET_LOADING(true));
    const supportText = `Account delete request for email: ${email || 'none'} - userID: ${userId} - reason: ${reason}`;
    await dispatch(
      sendChange((api) => api.post(SEND_SUPPORT, { supportText }, { timeoutMs: NOTE_TIMEOUT_MS })),
    );
    const isAgreed = await dispatch(sendChange((api) => buildApi(UserAccountApi, api).setUserInActive()));
    if (isAgreed) {
      await removeUnsentData(userId);
      await removeAllRecordings().catch(logError);
      AppEventBus.emit(SHOW_DELETE_ACCOUNT_CONFIRMATION);
      MixpanelInstance.track('Delete account requested success', { Reason: reason });
    }
    dispatch(DELETE_ACCOUNT_SET_LOADING(false));
    return isAgreed;
  };
