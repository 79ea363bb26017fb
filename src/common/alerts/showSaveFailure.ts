import { translate } from '@/i18n/translate';
import { showAlert } from './alertUtil';

/** Tells the user that a change was not saved. What they entered stays on the screen. */
export const showSaveFailure = (
  message = translate('error.Your changes could not be saved Please try again'),
) => showAlert(translate('error.Error'), message);
