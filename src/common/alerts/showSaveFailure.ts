import { translate } from '@/i18n/translate';
import { showAlert } from './alertUtil';

/** Says that a change was not saved. What the user entered stays on the screen. */
export const showSaveFailure = (
  message = translate('error.Your changes could not be saved Please try again'),
) => showAlert(translate('error.Error'), message);
