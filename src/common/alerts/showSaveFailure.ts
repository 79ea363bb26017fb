import { translate } from '@/i18n/translate';
import { showAlert } from './alertUtil';

/** What every screen says when the server did not take a change; what was entered stays on the screen. */
export const showSaveFailure = () =>
  showAlert(translate('error.Error'), translate('error.Your changes could not be saved Please try again'));
