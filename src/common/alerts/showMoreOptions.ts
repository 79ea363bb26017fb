import { translate } from '../../i18n/translate';
import { alert } from '../../platform/alert';
import { optionSheet } from '../../platform/optionSheet';
import { isIOS } from '../../platform/os';
import type { DialogButton } from '../../platform/systemDialog';

/** What can be done with a card or a row: three choices at most, the destructive one last. */
export const showMoreOptions = (choices: readonly DialogButton[]) => {
  if (isIOS()) {
    optionSheet({ options: [{ text: translate('common.Cancel'), style: 'cancel' }, ...choices] });
  } else {
    alert(translate('common.Select an Option'), translate('common.What would you like to do?'), choices, {
      cancelable: true,
    });
  }
};
