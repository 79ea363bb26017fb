import { AppEventBus, COACH_USER_AUTHENTICATED, HOME_SCREEN_MOUNT_EVENT } from '@/core/events/AppEventBus';
import { INVITATION_KEY, removeAsyncKey, retrieveData, storeData } from '@/core/storage/keyValueStorage';
import { appStore } from '@/core/store/appStore';
import { matchLink } from './deepLinkRoutes';

const hasOwnAccount = () => {
  const { userId, isDemo } = appStore.getState().userData;
  return userId !== null && !isDemo;
};

/** Stores an invitation, since the phone may close the app while a new player looks for the sign-in mail. */
export const storeInvitation = (link: string) => {
  if (matchLink(link)?.segments.inviteToken !== undefined && !hasOwnAccount()) {
    storeData(INVITATION_KEY, link);
  }
};

/** The link of the stored invitation, which still waits for a user with an account of their own. */
export const getStoredInvitation = async () => {
  const link = await retrieveData(INVITATION_KEY);
  return typeof link === 'string' ? link : null;
};

const removeStoredInvitation = () => {
  if (hasOwnAccount()) {
    removeAsyncKey(INVITATION_KEY);
  }
};

// The home screen opens the invitation, so it needn't be stored any longer. Coaches of live sessions can't open it
// at all.
AppEventBus.listen(HOME_SCREEN_MOUNT_EVENT, removeStoredInvitation);
AppEventBus.listen(COACH_USER_AUTHENTICATED, removeStoredInvitation);
