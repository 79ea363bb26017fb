import {
  AppEventBus,
  COACH_USER_AUTHENTICATED,
  HOME_SCREEN_MOUNT_EVENT,
  type ListenerRecord,
  LOGOUT_EVENT,
} from '@/core/events/AppEventBus';
import { logError } from '@/core/log';
import { appStore } from '@/core/store/appStore';
import { translate } from '@/i18n/translate';
import { alert } from '@/platform/dialogs/alert';
import { awaitsProfile, type Destination, mayOpen } from './Destination';
import { router, sceneSteps } from './router';
import { SET_SCENE_FROM_OUTSIDE } from './sceneFromOutside';

const askToLeave = (onLeave: () => void) =>
  alert(translate('common.are-you-sure'), translate('trainingPlanCommon.start-over-prompt'), [
    { text: translate('common.Cancel'), style: 'cancel' },
    { text: translate('common.leave'), style: 'destructive', onPress: onLeave },
  ]);

const opensOverHome = ({ openMode }: Destination) => openMode === undefined;

const open = (destination: Destination) => {
  const { scene, props = {}, onSuccess } = destination;
  try {
    router.closeLayers();
    if (opensOverHome(destination)) {
      router.popTo('homeScreen');
    }
    const before = router.currentScene();
    // The code that received the key and properties from outside has checked them.
    (router.open as (key: string, props: object) => void)(scene, props);
    const opened = router.currentScene();
    if (opened !== undefined && opened !== before) {
      appStore.dispatch(SET_SCENE_FROM_OUTSIDE(opened));
    }
    onSuccess?.();
  } catch (error) {
    logError(error);
  }
};

const openOrAskToLeave = (destination: Destination) => {
  const { scene, props = {}, onSuccess } = destination;
  if (router.isAlreadyShown(scene, props)) {
    // An explanation or a comparison may cover the scene. It closes together with the layers.
    router.closeLayers();
    onSuccess?.();
  } else if (router.losesUnsavedChanges(scene, opensOverHome(destination))) {
    askToLeave(() => open(destination));
  } else {
    open(destination);
  }
};

/** Tries again when the profile has loaded, unless the user has opened another scene by then. */
const openOnceProfileHasLoaded = (destination: Destination) => {
  const shown = router.currentScene();
  const stop = appStore.subscribe(() => {
    if (router.currentScene() !== shown) {
      stop();
    } else if (!awaitsProfile(destination, appStore.getState())) {
      stop();
      openIfAllowed(destination);
    }
  });
};

const openIfAllowed = (destination: Destination) => {
  if (awaitsProfile(destination, appStore.getState())) {
    openOnceProfileHasLoaded(destination);
  } else if (mayOpen(destination, appStore.getState())) {
    openOrAskToLeave(destination);
  }
};

/** The latest destination that has to wait until the home screen is there. */
let waitingDestination: Destination | null = null;

const openWaitingDestination = () => {
  const destination = waitingDestination;
  if (!destination) {
    return;
  }
  // An invitation that the user looks at in the demo waits on, until they have an account of their own.
  const waitsOn = destination.isForOwnAccount && appStore.getState().userData.isDemo;
  waitingDestination = waitsOn ? destination : null;
  openIfAllowed(destination);
};

let homeListener: ListenerRecord | undefined;

/** Opens the waiting destination as soon as the home screen is there, which may be now. */
const openOnceHomeIsShown = () => {
  AppEventBus.removeListener(HOME_SCREEN_MOUNT_EVENT, homeListener);
  const replayLast = true;
  homeListener = AppEventBus.listen(HOME_SCREEN_MOUNT_EVENT, openWaitingDestination, replayLast);
};

/** Runs `step` once the landing screen has closed. */
const onceLandingHasClosed = (step: () => void) => {
  const hasLandingClosed = () => router.currentScene() !== 'landingScreen';
  if (hasLandingClosed()) {
    step();
    return;
  }
  const stop = sceneSteps.listen(() => {
    if (hasLandingClosed()) {
      stop();
      step();
    }
  });
};

/** Coaches of live sessions have no home screen, nor any other scene that a link could open. */
const refuseLiveCoach = () => {
  if (waitingDestination) {
    waitingDestination = null;
    onceLandingHasClosed(() =>
      alert('', translate('error.This account is for live sessions and cannot open the link'), [
        { text: translate('common.ok').toUpperCase() },
      ]),
    );
  }
};

AppEventBus.listen(COACH_USER_AUTHENTICATED, refuseLiveCoach);
AppEventBus.listen(LOGOUT_EVENT, () => {
  const { userId, isDemo } = appStore.getState().userData;
  // A link that one player has tapped must not open for the next one.
  if (userId !== null && !isDemo) {
    waitingDestination = null;
  }
});

/**
 * Opens the destination of a link, a push or a pop-up. A sign-in opens at once. Anything else waits for the home
 * screen, opens only for users who may see it, and asks before unsaved changes are lost.
 */
export const routeToScreenIfLoggedIn = (destination: Destination) => {
  if (destination.openMode === 'signIn') {
    open(destination);
    return;
  }
  const earlierDestination = waitingDestination;
  waitingDestination = destination;
  if (appStore.getState().userData.isLiveAppUser) {
    refuseLiveCoach();
    return;
  }
  openOnceHomeIsShown();
  // If this destination has opened at once, an invitation that was waiting in the demo waits on.
  waitingDestination ??= earlierDestination;
};
