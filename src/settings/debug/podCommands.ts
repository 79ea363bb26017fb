import { askToConfirm, showAlert } from '@/common/alerts/alertUtil';
import { logError } from '@/core/log';
import { router } from '@/core/router/router';
import type { AppThunk } from '@/core/store/AppThunk';
import type { TranslationKey } from '@/i18n/tables/en';
import { translate } from '@/i18n/translate';
import * as classicPod from '@/pod/classic/podCommands';
import { rememberEmptying } from '@/pod/classic/uploadRecords';
import { familyOf } from '@/pod/familyOf';
import type { PodRecord } from '@/pod/PodRecord';
import type { PodState } from '@/pod/podSlice';
import { isPodSnapshot } from '@/pod/RecordedSession';
import { getLatestFirmwareVersion } from '@/pod/server/podServer';
import { executePodCommand } from '@/tabs/devices/info/executePodCommand';
import { batteryAnswer, firmwareAnswer, folderAnswer, modeAnswer } from './podAnswers';

/** Asks the pod for something, and puts its answer into the store. */
type PodQuery = (pod: PodRecord) => AppThunk<Promise<unknown>>;

/** Resolves to true if the pod has done what it was told. */
type PodCommand = (pod: PodRecord) => AppThunk<Promise<boolean>>;

/** Sends a query to the pod. Resolves to true if that worked and the user is still on the debug screen. */
const queryPod =
  (query: PodQuery): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const isAsked = await dispatch(
      executePodCommand((pod) => async (dispatchToPod) => {
        await dispatchToPod(query(pod));
        return true;
      }),
    );
    return isAsked === true && router.currentScene() === 'settingsDebugScreen';
  };

const queryAndShow =
  (
    query: PodQuery,
    answerOf: (pod: PodState) => { title: string; message: string },
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (await dispatch(queryPod(query))) {
      const { title, message } = answerOf(getState().pod);
      showAlert(title, message);
    }
  };

/** Runs a command, and shows an alert when the pod did not carry it out. */
const runCommand =
  (command: PodCommand): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if ((await dispatch(executePodCommand(command))) === false) {
      showAlert(translate('settingsDebugScreen.Pod Commands'), translate('error.An error occurred'));
    }
  };

/**
 * Asks the user, and then runs a command that empties the pod. After that, the pod numbers its sessions from the
 * beginning again, so the app notes this for the next reading.
 */
const emptyPod =
  (title: string, question: string, command: PodCommand): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (getState().pod.isBusy || !(await askToConfirm(title, question))) {
      return;
    }
    const commandWithNote: PodCommand =
      (pod) =>
      async (dispatchToPod, _getState, { api }) => {
        await rememberEmptying(api, pod.uuid, 'begun').catch(logError);
        return dispatchToPod(command(pod));
      };
    await dispatch(runCommand(commandWithNote));
  };

/** Asks the pod for its sessions. Resolves to true if there are any to show. */
export const listSnapshots =
  (start: number): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    if (!(await dispatch(queryPod((pod) => classicPod.getSnapshots(pod, start))))) {
      return false;
    }
    const hasSome = Boolean(getState().pod.snapshots?.length);
    if (!hasSome) {
      showAlert(
        translate('settingsDebugScreen.Notification Received'),
        translate('settingsDebugScreen.No snapshots found'),
      );
    }
    return hasSome;
  };

export const forcePoll = () => queryPod((pod) => familyOf(pod).read(pod));

const forceFirmware = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  await dispatch(getLatestFirmwareVersion());
  const { latestFirmwareVersion } = getState().pod;
  if (latestFirmwareVersion) {
    await dispatch(runCommand((pod) => familyOf(pod).update(pod, latestFirmwareVersion)));
  }
};

/** Only the sequence that the lights show during a transfer is switched. The lights themselves stay on. */
const setTransferLights = (isSequenceOn: boolean) =>
  runCommand((pod) => classicPod.setPodLEDState(pod, true, isSequenceOn));

const clear = () =>
  emptyPod(
    translate('settingsDebugScreen.Clear Pod'),
    translate('settingsDebugScreen.Clearing a pod will clear all data from the pod Do you wish to continue?'),
    classicPod.clearPod,
  );

const format = () =>
  emptyPod(
    translate('settingsDebugScreen.Format Pod'),
    translate(
      'settingsDebugScreen.Formatting a pod will clear all data from the pod Do you wish to continue?',
    ),
    classicPod.formatPod,
  );

const setShippingMode = () =>
  emptyPod(
    translate('settingsDebugScreen.Set Shipping mode'),
    translate(
      'common.You will lose all unsynced sessions if you proceed with the factory reset, are you sure you wish to proceed?',
    ),
    classicPod.setShippingMode,
  );

interface NamedCommand {
  name: TranslationKey;
  run: () => AppThunk<Promise<void>>;
}

/** The queries and commands that need no input, in the order in which the screen lists them. */
export const podCommands: readonly NamedCommand[] = [
  {
    name: 'settingsDebugScreen.Check Firmware',
    run: () => queryAndShow(classicPod.getFirmwareVersion, firmwareAnswer),
  },
  { name: 'settingsDebugScreen.Force Update Firmware', run: forceFirmware },
  {
    name: 'settingsDebugScreen.Check Battery',
    run: () => queryAndShow(classicPod.getBatteryLevel, batteryAnswer),
  },
  { name: 'settingsDebugScreen.Restart Pod', run: () => runCommand(classicPod.resetPod) },
  {
    name: 'settingsDebugScreen.Enable Data Transfer Light Sequence',
    run: () => setTransferLights(true),
  },
  {
    name: 'settingsDebugScreen.Disable Data Transfer Light Sequence',
    run: () => setTransferLights(false),
  },
  { name: 'settingsDebugScreen.Get Pod Mode', run: () => queryAndShow(classicPod.getPodMode, modeAnswer) },
  {
    name: 'settingsDebugScreen.Get Active Folder',
    run: () => queryAndShow(classicPod.getActiveFolderNumber, folderAnswer),
  },
  { name: 'settingsDebugScreen.Set Flight Mode', run: () => runCommand(classicPod.setFlightMode) },
  { name: 'settingsDebugScreen.Set Shipping mode', run: setShippingMode },
  { name: 'settingsDebugScreen.Clear Pod', run: clear },
  { name: 'settingsDebugScreen.Format Pod', run: format },
];

/** Uploads one session of the list, even if the server has it. */
export const uploadSession =
  (sessionNumber: number, times = 1): AppThunk<Promise<void>> =>
  async (dispatch, getState, { api }) => {
    const only = (getState().pod.snapshots ?? [])
      .filter(isPodSnapshot)
      .filter((snapshot) => snapshot.sessionNumber === sessionNumber);
    for (let upload = 0; upload < times && !api.signal.aborted; upload++) {
      await dispatch(executePodCommand((pod) => familyOf(pod).sync(pod, { only })));
    }
  };
