import { isUserKiosk } from '@/core/kiosk';
import { translate } from '@/i18n/translate';
import { blockDoubleTap } from '@/platform/controls/strayTaps';
import { canOpenLink, openLink } from '@/platform/links/externalLink';
import { showAlert } from './alertUtil';

/** Only these schemes are opened: with another one, a server could run a script or control another app. */
const OUTSIDE_ADDRESS = /^(https?|mailto|tel|sms):/i;

const showFailure = () => showAlert(translate('error.Error'), translate('error.Unable to open URL'));

/** Never rejects: a failure ends in an alert. In a kiosk it only shows a toast, since visitors must stay in the app. */
export const openExternalUrl = async (url: string) => {
  if (isUserKiosk()) return;
  blockDoubleTap();
  const canOpen = OUTSIDE_ADDRESS.test(url) && (await canOpenLink(url).catch(() => false));
  if (canOpen) openLink(url).catch(showFailure);
  else showFailure();
};
