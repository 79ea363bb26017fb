import type { RootState } from '@/app/rootReducer';
import Analytics from '@/core/analytics/Analytics';
import { AnalyticsEventNames } from '@/core/analytics/AnalyticsEventNames';
import { english } from '@/core/config/AppConfig';
import { AppEventBus, HOME_SCREEN_MOUNT_EVENT, type ListenerRecord } from '@/core/events/AppEventBus';
import { logError } from '@/core/log';
import { router } from '@/core/router/router';
import { appStore } from '@/core/store/appStore';
import { isStrvSubAccount } from '@/core/userTypes';
import { listenToIncomingLinks } from '@/platform/links/incomingLinks';
import { type DeepLinkRoute, type MatchedLink, matchLink } from './deepLinkRoutes';
import { landed } from './landed';

const mayOpen = (route: DeepLinkRoute, { userData, profile }: Pick<RootState, 'userData' | 'profile'>) =>
  Boolean(userData.userId) &&
  !(route.preventSubAccount && isStrvSubAccount(userData.userType)) &&
  !(route.preventNonSoccer && !profile.profileData?.isSoccer) &&
  !(route.preventNonEnglish && userData.language !== english);

const openRoute = ({ route, segments, rawSegment }: MatchedLink) => {
  try {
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

/** Runs a link once the home screen has been there, for whoever is then signed in. */
const routeToScreenIfLoggedIn = (link: MatchedLink) => {
  let isDone = false;
  let record: ListenerRecord | undefined;
  const run = () => {
    if (!isDone) {
      isDone = true;
      AppEventBus.removeListener(HOME_SCREEN_MOUNT_EVENT, record);
      if (mayOpen(link.route, appStore.getState())) {
        openRoute(link);
      }
    }
  };
  record = AppEventBus.listen(HOME_SCREEN_MOUNT_EVENT, run, true);
  if (isDone) {
    AppEventBus.removeListener(HOME_SCREEN_MOUNT_EVENT, record);
  }
};

export const followLink = (address: string) => {
  const link = matchLink(address);
  if (link?.route.opensAtOnce) {
    landed.then(() => openRoute(link));
  } else if (link) {
    routeToScreenIfLoggedIn(link);
  }
};

/** Follows the links that other apps and web pages open the app with. */
export const configureDeepLinks = () => listenToIncomingLinks(followLink);
