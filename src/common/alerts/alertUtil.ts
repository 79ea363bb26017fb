import { router } from '@/core/router/router';
import { translate } from '@/i18n/translate';
import { alert } from '@/platform/dialogs/alert';
import { rateInStore } from '@/platform/services/storeRating';

const okButton = (onPress?: () => void) => ({ text: translate('common.ok').toUpperCase(), onPress });

const cancelButton = (text: string, onPress?: () => void) => ({ text, style: 'cancel' as const, onPress });

/*
 * These functions return before the user has answered. Put what depends on the answer into the button's action, or
 * await the promise if there is one. Pass titles and messages already translated.
 */

export const showAlert = (title: string, message: string, onOk?: () => void) =>
  alert(title, message, [okButton(onOk)]);

/** Leaves the current screen once the user has read the message. */
export const showAlertAndPop = (title: string, message: string) =>
  showAlert(title, message, () => router.pop());

export const showConfirmAlert = (title: string, message: string, onOk: () => void) =>
  alert(title, message, [cancelButton(translate('common.Cancel')), okButton(onOk)]);

/** Resolves to true if the user taps OK, otherwise to false. */
export const askToConfirm = (title: string, message: string) =>
  new Promise<boolean>((resolve) => {
    const decline = () => resolve(false);
    alert(
      title,
      message,
      [cancelButton(translate('common.Cancel'), decline), okButton(() => resolve(true))],
      {
        onDismiss: decline,
      },
    );
  });

/** Shown when an action needs the server and the app is offline. */
export const showOfflineAlertWarning = () =>
  showAlert(translate('error.Offline Mode'), translate("error.You can't do this in offline mode"));

/** For a screen that has nothing to show without the server. */
export const showOfflineAlertAndPop = () =>
  showAlertAndPop(
    translate('error.Offline Mode'),
    translate('error.You need to go online to download this data before you can view it in offline mode'),
  );

/** The answer is also 'later' if the app store could not be opened. */
type RatingAnswer = 'rated' | 'never' | 'later';

export const showRatingRequest = () =>
  new Promise<RatingAnswer>((resolve) => {
    const rate = async () => resolve((await rateInStore()) ? 'rated' : 'later');
    alert(
      translate('alertUtil.Enjoying Our App?'),
      translate('alertUtil.Would you like to review our app?'),
      [
        { text: translate('alertUtil.Rate Now'), onPress: rate },
        cancelButton(translate('alertUtil.Remind me later'), () => resolve('later')),
        cancelButton(translate('alertUtil.Never'), () => resolve('never')),
      ],
    );
  });
