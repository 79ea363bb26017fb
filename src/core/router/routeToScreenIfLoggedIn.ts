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
import { SCENE_FOLLOWED } from './sceneFollowed';

const askToLeave = (onLeave: () => void) =>
  alert(translate('common.are-you-sure'), translate('trainingPlanCommon.start-over-prompt'), [
    { text: translate('common.Cancel'), style: 'cancel' },
    { text: translate('common.leave'), style: 'destructive', onPress: onLeave },
  ]);

const open = ({ scene, props = {}, way, onSuccess }: Destination) => {
  try {
    router.closeLayers();
    if (way === undefined) {
      router.popTo('homeScreen');
    }
    const before = router.currentScene();
    // Whoever takes them from outside has checked them.
    (router.open as (key: string, props: object) => void)(scene, props);
    const opened = router.currentScene();
    if (opened !== undefined && opened !== before) {
      appStore.dispatch(SCENE_FOLLOWED(opened));
    }
    onSuccess?.();
  } catch (error) {
    logError(error);
  }
};

const leadTo = (destination: Destination) => {
  const { scene, props = {}, way, onSuccess } = destination;
  if (router.isShownAs(scene, props)) {
    // An explanation may lie over it.
    router.closeLayers();
    onSuccess?.();
  } else if (router.losesUnsaved(scene, way === undefined)) {
    askToLeave(() => open(destination));
  } else {
    open(destination);
  }
};

const leadIfAllowed = (destination: Destination) => {
  if (awaitsProfile(destination, appStore.getState())) {
    const shown = router.currentScene();
    const stop = appStore.subscribe(() => {
      if (router.currentScene() !== shown) {
        // Nobody is taken out of what they have opened meanwhile.
        stop();
      } else if (!awaitsProfile(destination, appStore.getState())) {
        stop();
        leadIfAllowed(destination);
      }
    });
  } else if (mayOpen(destination, appStore.getState())) {
    leadTo(destination);
  }
};

/** The last one that was asked for before the home screen was there. */
let waiting: Destination | null = null;

const followWaiting = () => {
  const due = waiting;
  waiting = due?.isForOwnAccount && appStore.getState().userData.isDemo ? due : null;
  if (due) {
    leadIfAllowed(due);
  }
};

let homeListener: ListenerRecord | undefined;

/** Follows at once where the home screen is there already, else as soon as it is. */
const followFromHome = () => {
  AppEventBus.removeListener(HOME_SCREEN_MOUNT_EVENT, homeListener);
  homeListener = AppEventBus.listen(HOME_SCREEN_MOUNT_EVENT, followWaiting, true);
};

/** Runs a step once the start is over. */
const afterLogo = (step: () => void) => {
  const isOver = () => router.currentScene() !== 'landingScreen';
  if (isOver()) {
    step();
    return;
  }
  const stop = sceneSteps.listen(() => {
    if (isOver()) {
      stop();
      step();
    }
  });
};

/** They have no home screen, and no other scene of a player's app. */
const turnLiveCoachAway = () => {
  if (waiting) {
    waiting = null;
    afterLogo(() =>
      alert('', translate('error.This account is for live sessions and cannot open the link'), [
        { text: translate('common.ok').toUpperCase() },
      ]),
    );
  }
};

AppEventBus.listen(COACH_USER_AUTHENTICATED, turnLiveCoachAway);
AppEventBus.listen(LOGOUT_EVENT, () => {
  const { userId, isDemo } = appStore.getState().userData;
  // What a player has tapped is not for the next one.
  if (userId !== null && !isDemo) {
    waiting = null;
  }
});

/**
 * The one door for links, pushes and pop-ups. What signs somebody in opens at once; all else waits until the home screen
 * has mounted for a signed-in user, who must have the scene, and is asked before they lose something unsaved.
 */
export const routeToScreenIfLoggedIn = (destination: Destination) => {
  if (destination.way === 'signIn') {
    open(destination);
    return;
  }
  const earlier = waiting;
  waiting = destination;
  if (appStore.getState().userData.isLiveAppUser) {
    turnLiveCoachAway();
    return;
  }
  followFromHome();
  // An invitation outlasts whatever else is opened in the demo.
  waiting ??= earlier;
};
