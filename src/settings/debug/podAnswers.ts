import { translate } from '@/i18n/translate';
import type { PodState } from '@/pod/podSlice';

/** The pod's own names for its modes, in the order of their numbers. */
const RAW_POD_MODES = [
  'INVALID',
  'CHARGING DISPLAY',
  'CHARGING CONNECTED',
  'STANDBY LOW POWER',
  'INVALID',
  'STANDBY CONNECTED',
  'ACTIVE LOW POWER',
  'ACTIVE RECORDING',
  'ACTIVE CONNECTED',
  'FW PROGRAMMING',
];

interface PodAnswer {
  title: string;
  message: string;
}

/** Each function below describes the pod's answer to one command, which it takes from the store. */

export const batteryAnswer = ({ batteryLevel }: PodState): PodAnswer => ({
  title: translate('settingsDebugScreen.Battery Response'),
  message: batteryLevel
    ? `${translate('settingsDebugScreen.Battery Level')}: ${batteryLevel}%`
    : 'Battery check Failed',
});

export const firmwareAnswer = ({ firmwareVersion }: PodState): PodAnswer => ({
  title: translate('common.Firmware Response'),
  message: firmwareVersion ? `${translate('common.Firmware')}: ${firmwareVersion}` : 'Firmware check Failed',
});

export const modeAnswer = ({ rawPodMode }: PodState): PodAnswer => {
  const title = translate('settingsDebugScreen.Pod Mode');
  if (!rawPodMode) {
    return { title, message: translate('settingsDebugScreen.Pod mode call failed') };
  }
  const name = RAW_POD_MODES[rawPodMode] ?? translate('settingsDebugScreen.unrecognised mode');
  return { title, message: `${name} (${rawPodMode})` };
};

export const folderAnswer = ({ activeFolderNumber }: PodState): PodAnswer => ({
  title: translate('settingsDebugScreen.Active Folder'),
  message:
    activeFolderNumber > 0
      ? `${activeFolderNumber} (${activeFolderNumber.toString(16)})`
      : translate('settingsDebugScreen.Active folder call failed'),
});
