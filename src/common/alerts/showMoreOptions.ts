import { translate } from '@/i18n/translate';
import { isIOS } from '@/platform/device/os';
import { alert } from '@/platform/dialogs/alert';
import { optionSheet } from '@/platform/dialogs/optionSheet';
import type { DialogButton } from '@/platform/dialogs/systemDialog';

/** Shows a menu of up to three actions for a card or a row. Pass the destructive action last. */
export const showMoreOptions = (choices: readonly DialogButton[]) => {
  if (isIOS()) {
    optionSheet({ options: [{ text: translate('common.Cancel'), style: 'cancel' }, ...choices] });
  } else {
    alert(translate('common.Select an Option'), translate('common.What would you like to do?'), choices, {
      cancelable: true,
    });
  }
};
