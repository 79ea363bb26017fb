import { showAlert } from '@/common/alerts/alertUtil';
import Analytics from '@/core/analytics/Analytics';
import { AnalyticsEventNames } from '@/core/analytics/AnalyticsEventNames';
import { routeToScreenIfLoggedIn } from '@/core/router/routeToScreenIfLoggedIn';
import { registerStartLink } from '@/core/router/usedLinks';
import { translate } from '@/i18n/translate';
import { isAndroid } from '@/platform/device/os';
import { listenToIncomingLinks } from '@/platform/links/incomingLinks';
import { isOwnLink, matchLink } from './deepLinkRoutes';
import { getStoredInvitation, storeInvitation } from './storedInvitation';

const reportArticle = (rawSegment: string) =>
  Analytics.trackEvent(
    AnalyticsEventNames.openedLinkArticle,
    `Opened linked article with link Id: ${rawSegment}`,
  );

export const followLink = (address: string) => {
  const link = matchLink(address);
  if (link) {
    const { route, segments, rawSegment } = link;
    routeToScreenIfLoggedIn({
      ...route,
      props: { ...route.props, ...segments },
      onSuccess: () => route.scene === 'contentHubArticle' && reportArticle(rawSegment),
    });
  } else if (isOwnLink(address)) {
    showAlert(translate('error.Unable to open URL'), '');
  }
};

const followNewLink = (address: string) => {
  storeInvitation(address);
  followLink(address);
};

/**
 * Follows the link that started the app, unless it was answered before: Android may deliver it again when the user
 * reopens the app.
 */
const followStartLink = async (address: string) => {
  const { ssoKey, inviteToken } = matchLink(address)?.segments ?? {};
  // Only sign-ins and invitations have a key. An empty one stands for all other links, which may open again.
  const wasAnsweredBefore = await registerStartLink(ssoKey ?? inviteToken ?? '');
  if (!wasAnsweredBefore) {
    followNewLink(address);
  }
};

/** Handles the links by which other apps and web pages open this app. */
export const configureDeepLinks = () => {
  // Of several links, only the last one opens, so the stored invitation is followed before any new link.
  const invitationFollowed = getStoredInvitation().then((link) => link && followLink(link));
  return listenToIncomingLinks((link, hasStartedApp) =>
    invitationFollowed.then(() =>
      hasStartedApp && isAndroid() ? followStartLink(link) : followNewLink(link),
    ),
  );
};
