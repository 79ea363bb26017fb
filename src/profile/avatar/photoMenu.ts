import { translate } from '@/i18n/translate';
import { isIOS } from '@/platform/device/os';
import { alert } from '@/platform/dialogs/alert';
import { optionSheet } from '@/platform/dialogs/optionSheet';

interface PhotoMenuActions {
  takePhoto: () => void;
  choosePhoto: () => void;
  removePhoto: () => void;
  cancel: () => void;
}

export const photoMenuTitle = (isSquadBadge: boolean) =>
  translate(isSquadBadge ? 'profileImage.Change Logo' : 'profileImage.Change profile photo');

/** Lets the user take, choose or remove a picture. Calls exactly one of the actions. */
export const openPhotoMenu = (
  isSquadBadge: boolean,
  { takePhoto, choosePhoto, removePhoto, cancel }: PhotoMenuActions,
) => {
  const choices = [
    { text: translate('profileImage.Take Photo'), onPress: takePhoto },
    { text: translate('profileImage.Choose from Library'), onPress: choosePhoto },
  ];
  const removal = { text: translate('profileImage.Remove current photo'), onPress: removePhoto };

  if (isIOS()) {
    optionSheet({
      options: [
        { text: translate('common.Cancel'), style: 'cancel', onPress: cancel },
        ...choices,
        { ...removal, style: 'destructive' },
      ],
    });
  } else {
    alert(
      photoMenuTitle(isSquadBadge),
      translate('common.What would you like to do?'),
      [...choices, removal],
      {
        cancelable: true,
        onDismiss: cancel,
      },
    );
  }
};
