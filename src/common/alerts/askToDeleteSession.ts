import { translate } from '@/i18n/translate';
import { isIOS } from '@/platform/device/os';
import { alert } from '@/platform/dialogs/alert';
import { optionSheet } from '@/platform/dialogs/optionSheet';

/**
 * Resolves to true if the user confirms. `loss` tells the user what will be lost. On Android, a tap outside the
 * dialog closes it only if `cancelable` is true.
 */
export const askToDeleteSession = (loss: string, { cancelable = false } = {}) =>
  new Promise<boolean>((resolve) => {
    const decline = () => resolve(false);
    const keep = { text: translate('common.Cancel'), style: 'cancel', onPress: decline } as const;
    const remove = { style: 'destructive', onPress: () => resolve(true) } as const;
    if (isIOS()) {
      optionSheet({
        message: loss,
        options: [keep, { ...remove, text: translate('common.Delete session') }],
      });
    } else {
      alert(
        translate('common.Are you sure you want to delete this session?'),
        loss,
        [keep, { ...remove, text: translate('common.Delete') }],
        { cancelable, onDismiss: decline },
      );
    }
  });
