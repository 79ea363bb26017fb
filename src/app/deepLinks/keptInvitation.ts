import { AppEventBus, COACH_USER_AUTHENTICATED, HOME_SCREEN_MOUNT_EVENT } from '@/core/events/AppEventBus';
import { KEPT_INVITATION, removeAsyncKey, retrieveData, storeData } from '@/core/storage/keyValueStorage';
import { appStore } from '@/core/store/appStore';
import { matchLink } from './deepLinkRoutes';

const hasOwnAccount = () => {
  const { userId, isDemo } = appStore.getState().userData;
  return userId !== null && !isDemo;
};

/** Stores an invitation, since the phone may close the app while a new player looks for the sign-in mail. */
export const keepInvitation = (link: string) => {
  if (matchLink(link)?.segments.inviteToken !== undefined && !hasOwnAccount()) {
    storeData(KEPT_INVITATION, link);
  }
};

/** The link of the stored invitation, which still waits for a user with an account of their own. */
export const keptInvitation = async () => {
  const link = await retrieveData(KEPT_INVITATION);
  return typeof link === 'string' ? link : null;
};

const forgetInvitation = () => {
  if (hasOwnAccount()) {
    removeAsyncKey(KEPT_INVITATION);
  }
};

// The home screen opens the invitation, so it needn't be stored any longer. Coaches of live sessions can't open it
// at all.
AppEventBus.listen(HOME_SCREEN_MOUNT_EVENT, forgetInvitation);
AppEventBus.listen(COACH_USER_AUTHENTICATED, forgetInvitation);
