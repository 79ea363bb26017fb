import type { RootState } from '@/app/rootReducer';
import { showAlert } from '@/common/alerts/alertUtil';
import Analytics from '@/core/analytics/Analytics';
import { AnalyticsEventNames } from '@/core/analytics/AnalyticsEventNames';
import { english } from '@/core/config/AppConfig';
import { AppEventBus, HOME_SCREEN_MOUNT_EVENT, type ListenerRecord } from '@/core/events/AppEventBus';
import { logError } from '@/core/log';
import { router } from '@/core/router/router';
import { appStore } from '@/core/store/appStore';
import { isStrvSubAccount } from '@/core/userTypes';
import { translate } from '@/i18n/translate';
import { listenToIncomingLinks } from '@/platform/links/incomingLinks';
import { type DeepLinkRoute, isOwnLink, type MatchedLink, matchLink } from './deepLinkRoutes';

const mayOpen = (route: DeepLinkRoute, { userData, profile }: Pick<RootState, 'userData' | 'profile'>) =>
  Boolean(userData.userId) &&
  !(route.preventSubAccount && isStrvSubAccount(userData.userType)) &&
  !(route.preventNonSoccer && !profile.profileData?.isSoccer) &&
  !(route.preventNonEnglish && userData.language !== english);

const openRoute = ({ route, segments, rawSegment }: MatchedLink) => {
  try {
    router.closeLayers();
    router.popTo('homeScreen');
    // What a link carries is checked by the screen that takes it.
    (router.open as (key: string, props?: object) => void)(route.scene, { ...route.props, ...segments });
  } catch (error) {
    logError(error);
  }
  if (route.scene === 'contentHubArticle') {
    Analytics.trackEvent(
      AnalyticsEventNames.openedLinkArticle,
      `Opened linked article with link Id: ${rawSegment}`,
    );
  }
};

/** Only the profile says whether somebody plays soccer, and it may come later than the home screen. */
const awaitsProfile = (route: DeepLinkRoute, { userData, profile }: RootState) =>
  route.preventNonSoccer === true && Boolean(userData.userId) && !profile.profileData;

const openIfAllowed = (link: MatchedLink) => {
  if (awaitsProfile(link.route, appStore.getState())) {
    const stop = appStore.subscribe(() => {
      if (!awaitsProfile(link.route, appStore.getState())) {
        stop();
        openIfAllowed(link);
      }
    });
  } else if (mayOpen(link.route, appStore.getState())) {
    openRoute(link);
  }
};

/** Runs a link once the home screen has been there, for whoever is then signed in. */
const routeToScreenIfLoggedIn = (link: MatchedLink) => {
  let isDone = false;
  let record: ListenerRecord | undefined;
  const run = () => {
    if (!isDone) {
      isDone = true;
      AppEventBus.removeListener(HOME_SCREEN_MOUNT_EVENT, record);
      openIfAllowed(link);
    }
  };
  record = AppEventBus.listen(HOME_SCREEN_MOUNT_EVENT, run, true);
  if (isDone) {
    AppEventBus.removeListener(HOME_SCREEN_MOUNT_EVENT, record);
  }
};

/** Over whatever is shown, which the user can go back to; but not to the logo, which leads on by itself. */
const openAtOnce = ({ route, segments }: MatchedLink) => {
  router.closeLayers();
  const open = router.currentScene() === 'landingScreen' ? router.reset : router.open;
  (open as (key: string, props?: object) => void)(route.scene, segments);
};

export const followLink = (address: string) => {
  const link = matchLink(address);
  if (link?.route.opensAtOnce) {
    openAtOnce(link);
  } else if (link) {
    routeToScreenIfLoggedIn(link);
  } else if (isOwnLink(address)) {
    showAlert(translate('error.Unable to open URL'), '');
  }
};

/** Follows the links that other apps and web pages open the app with. */
export const configureDeepLinks = () => listenToIncomingLinks(followLink);
