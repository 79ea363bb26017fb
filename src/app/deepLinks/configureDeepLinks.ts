import { showAlert } from '@/common/alerts/alertUtil';
import Analytics from '@/core/analytics/Analytics';
import { AnalyticsEventNames } from '@/core/analytics/AnalyticsEventNames';
import { router } from '@/core/router/router';
import { routeToScreenIfLoggedIn } from '@/core/router/routeToScreenIfLoggedIn';
import { isSpent } from '@/core/router/spentLink';
import { translate } from '@/i18n/translate';
import { listenToIncomingLinks } from '@/platform/links/incomingLinks';
import { isOwnLink, type MatchedLink, matchLink } from './deepLinkRoutes';
import { keepInvitation, keptInvitation } from './keptInvitation';

const reportArticle = (rawSegment: string) =>
  Analytics.trackEvent(
    AnalyticsEventNames.openedLinkArticle,
    `Opened linked article with link Id: ${rawSegment}`,
  );

const openOverHome = ({ route, segments, rawSegment }: MatchedLink) =>
  routeToScreenIfLoggedIn({
    ...route,
    props: { ...route.props, ...segments },
    onSuccess: () => route.scene === 'contentHubArticle' && reportArticle(rawSegment),
  });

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
    openOverHome(link);
  } else if (isOwnLink(address)) {
    showAlert(translate('error.Unable to open URL'), '');
  }
};

const followNewLink = (address: string) => {
  keepInvitation(address);
  followLink(address);
};

const followStartLink = async (address: string) => {
  const { ssoKey, inviteToken } = matchLink(address)?.segments ?? {};
  const key = ssoKey ?? inviteToken;
  if (key === undefined || !(await isSpent(key))) {
    followNewLink(address);
  }
};

/** Follows the links that other apps and web pages open the app with. */
export const configureDeepLinks = () => {
  keptInvitation().then((link) => link && followLink(link));
  return listenToIncomingLinks((link, hasStartedApp) =>
    hasStartedApp ? followStartLink(link) : followNewLink(link),
  );
};
