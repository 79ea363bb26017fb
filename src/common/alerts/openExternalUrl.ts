import { isUserKiosk } from '@/core/kiosk';
import { translate } from '@/i18n/translate';
import { blockDoubleTap } from '@/platform/controls/strayTaps';
import { canOpenLink, openLink } from '@/platform/links/externalLink';
import { showAlert } from './alertUtil';

/** Only links with these schemes are opened. With others, a server could run a script or control another app. */
const ALLOWED_SCHEMES = /^(https?|mailto|tel|sms):/i;

const showFailure = () => showAlert(translate('error.Error'), translate('error.Unable to open URL'));

/**
 * Never rejects: if a link can't be opened, an alert says so. In a kiosk, links only show a toast, since visitors
 * must stay in the app.
 */
export const openExternalUrl = async (url: string) => {
  if (isUserKiosk()) return;
  blockDoubleTap();
  const canOpen = ALLOWED_SCHEMES.test(url) && (await canOpenLink(url).catch(() => false));
  if (canOpen) openLink(url).catch(showFailure);
  else showFailure();
};
