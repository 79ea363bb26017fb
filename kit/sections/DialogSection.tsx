import { HalvornButton } from 'ui-components';
import { showAlert, showConfirmAlert, showRatingRequest } from '@/common/alerts/alertUtil';
import { AppEventBus, TOAST } from '@/core/events/AppEventBus';
import { optionSheet } from '@/platform/dialogs/optionSheet';
import { Example } from '../Example';
import { report, reportPress } from '../reports';

const longMessage =
  'Your pod holds 14 sessions that have not been synced. They stay on it for about four weeks; ' +
  'after that the oldest gives way to the newest.\n\nSync now to keep them all.';

const openOptions = () =>
  optionSheet({
    title: 'Change profile photo',
    options: [
      { text: 'Take Photo', onPress: reportPress('Take Photo') },
      { text: 'Choose from Library', onPress: reportPress('Choose from Library') },
      { text: 'Remove current photo', style: 'destructive', onPress: reportPress('Remove') },
      { text: 'Cancel', style: 'cancel', onPress: reportPress('Cancel') },
    ],
  });

const toast = (duration: number) => AppEventBus.emit(TOAST, { toastText: 'Saved', duration });

const dialogs: readonly (readonly [string, () => void])[] = [
  ['ONE BUTTON', () => showAlert('Offline Mode', 'You are offline.', reportPress('OK'))],
  ['TWO BUTTONS', () => showConfirmAlert('Delete this session?', 'It is gone for good.', reportPress('OK'))],
  ['THREE BUTTONS', () => showRatingRequest().then((answer) => report('showRatingRequest', answer))],
  ['A LONG MESSAGE', () => showAlert('Unsynced sessions on your pod', longMessage)],
  ['OPTIONS', openOptions],
  ['A TOAST', () => toast(3000)],
];

export const DialogSection = () => (
  <Example name="alert, optionSheet, toast">
    {dialogs.map(([name, open]) => (
      <HalvornButton key={name} secondary noFlex onPress={open}>
        {name}
      </HalvornButton>
    ))}
  </Example>
);
