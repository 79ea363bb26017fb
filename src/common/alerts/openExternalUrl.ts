import { isUserKiosk } from '@/core/kiosk';
import { translate } from '@/i18n/translate';
import { leadOn } from '@/platform/controls/strayTaps';
import { canOpenLink, openLink } from '@/platform/links/externalLink';
import { showAlert } from './alertUtil';

/** An address of another kind could run what a server sent, or steer another app. */
const OUTSIDE_ADDRESS = /^(https?|mailto|tel|sms):/i;

const showFailure = () => showAlert(translate('error.Error'), translate('error.Unable to open URL'));

/** Never rejects: an address that no app can open ends in an alert. A kiosk's visitors stay in the app. */
export const openExternalUrl = async (url: string) => {
  if (isUserKiosk()) return;
  leadOn();
  const canOpen = OUTSIDE_ADDRESS.test(url) && (await canOpenLink(url).catch(() => false));
  if (canOpen) openLink(url).catch(showFailure);
  else showFailure();
};
