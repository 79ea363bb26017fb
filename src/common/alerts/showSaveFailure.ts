import { translate } from '@/i18n/translate';
import { showAlert } from './alertUtil';

/** What screens say when the server did not take a change; what was entered stays on the screen. */
export const showSaveFailure = (
  message = translate('error.Your changes could not be saved Please try again'),
) => showAlert(translate('error.Error'), message);
