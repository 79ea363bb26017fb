import type { RootState } from '@/app/rootReducer';
import type { SceneKey } from '@/app/sceneTree';
import { english } from '@/core/config/AppConfig';
import {
  AppEventBus,
  COACH_USER_AUTHENTICATED,
  HOME_SCREEN_MOUNT_EVENT,
  type ListenerRecord,
  LOGOUT_EVENT,
} from '@/core/events/AppEventBus';
import { logError } from '@/core/log';
import { appStore } from '@/core/store/appStore';
import { isStrvSubAccount } from '@/core/userTypes';
import { translate } from '@/i18n/translate';
import { alert } from '@/platform/dialogs/alert';
import { followScene } from './followScene';
import { router } from './router';

/** The scene that a link or a push opens, and the users who may not see it. */
export interface Destination {
  scene: SceneKey;
  /** What the scene is opened with. */
  props?: object;
  preventSubAccount?: true;
  preventNonSoccer?: true;
  preventNonEnglish?: true;
  onSuccess?: () => void;
}

const mayOpen = (destination: Destination, { userData, profile }: RootState) =>
  Boolean(userData.userId) &&
  router.mayOpenFromOutside(destination.scene, userData.isDemo, destination.props) &&
  !(destination.preventSubAccount && isStrvSubAccount(userData.userType)) &&
  !(destination.preventNonSoccer && !profile.profileData?.isSoccer) &&
  !(destination.preventNonEnglish && userData.language !== english);

const openScene = ({ scene, props, onSuccess }: Destination) => {
  try {
    router.closeLayers();
    router.popTo('homeScreen');
    // What comes from outside is checked by the screen that takes it.
    const open = router.open as (key: string, props?: object) => void;
    appStore.dispatch(followScene(() => open(scene, props)));
    onSuccess?.();
  } catch (error) {
    logError(error);
  }
};

/** Only the profile says whether the user plays soccer, and it may arrive after the home screen. */
const awaitsProfile = ({ preventNonSoccer }: Destination, { userData, profile }: RootState) =>
  preventNonSoccer === true && Boolean(userData.userId) && !profile.profileData;

const openIfAllowed = (destination: Destination) => {
  if (awaitsProfile(destination, appStore.getState())) {
    const shown = router.currentScene();
    const stop = appStore.subscribe(() => {
      if (router.currentScene() !== shown) {
        // Nobody is taken out of what they have opened meanwhile.
        stop();
      } else if (!awaitsProfile(destination, appStore.getState())) {
        stop();
        openIfAllowed(destination);
      }
    });
  } else if (mayOpen(destination, appStore.getState())) {
    openScene(destination);
  }
};

const tellLiveCoach = () =>
  alert('', translate('error.This account is for live sessions and cannot open the link'), [
    { text: translate('common.ok').toUpperCase() },
  ]);

/**
 * Opens a scene over the home screen, as soon as that has mounted for a signed-in user. Live coaches, who have none, are
 * told; what still waits at a sign-out is not for the next user.
 */
export const routeToScreenIfLoggedIn = (destination: Destination) => {
  const { userId, isLiveAppUser } = appStore.getState().userData;
  if (isLiveAppUser) {
    tellLiveCoach();
    return;
  }
  let isDone = false;
  const records: ListenerRecord[] = [];
  const stop = () => {
    isDone = true;
    for (const record of records) {
      AppEventBus.removeListenerFromAll(record);
    }
  };
  const endBy = (step: () => void) => () => {
    if (!isDone) {
      stop();
      step();
    }
  };
  records.push(
    AppEventBus.listen(
      HOME_SCREEN_MOUNT_EVENT,
      endBy(() => openIfAllowed(destination)),
      true,
    ),
  );
  records.push(AppEventBus.listen(COACH_USER_AUTHENTICATED, endBy(tellLiveCoach)));
  if (userId !== null) {
    records.push(AppEventBus.listen(LOGOUT_EVENT, stop));
  }
  if (isDone) {
    stop();
  }
};
