import { askToConfirm, showAlert } from '@/common/alerts/alertUtil';
import { router } from '@/core/router/router';
import type { AppThunk } from '@/core/store/AppThunk';
import { translate } from '@/i18n/translate';
import * as pods from '@/pod/classic/podCommands';
import { familyOf } from '@/pod/familyOf';
import { executePodCommand } from '@/pod/info/executePodCommand';
import type { PodRecord } from '@/pod/PodRecord';
import type { PodState } from '@/pod/podSlice';
import { isPodSnapshot } from '@/pod/RecordedSession';
import { getLatestFirmwareVersion } from '@/pod/server/podServer';
import { batteryAnswer, firmwareAnswer, folderAnswer, modeAnswer } from './podAnswers';

type PodCommand = (pod: PodRecord) => AppThunk<Promise<unknown>>;

/** Resolves to true once the pod has been asked and the user still waits for its answer. */
const ask =
  (question: PodCommand): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const isAsked = await dispatch(
      executePodCommand((pod) => async (dispatchToPod) => {
        await dispatchToPod(question(pod));
        return true;
      }),
    );
    return isAsked === true && router.currentScene() === 'settingsDebugScreen';
  };

const askAndShow =
  (
    question: PodCommand,
    answerOf: (pod: PodState) => { title: string; message: string },
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (await dispatch(ask(question))) {
      const { title, message } = answerOf(getState().pod);
      showAlert(title, message);
    }
  };

/** Says so when the pod did not carry it out. */
const command =
  (order: (pod: PodRecord) => AppThunk<Promise<boolean>>): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if ((await dispatch(executePodCommand(order))) === false) {
      showAlert(translate('settingsDebugScreen.Pod Commands'), translate('error.An error occurred'));
    }
  };

const confirmed =
  (title: string, question: string, thunk: AppThunk<Promise<void>>): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!getState().pod.isBusy && (await askToConfirm(title, question))) {
      await dispatch(thunk);
    }
  };

/** Resolves to true when there are sessions to show. */
export const listSnapshots =
  (start: number): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    if (!(await dispatch(ask((pod) => pods.getSnapshots(pod, start))))) {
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

export const forcePoll = () => ask((pod) => familyOf(pod).read(pod));

export const checkFirmware = () => askAndShow(pods.getFirmwareVersion, firmwareAnswer);
export const checkBattery = () => askAndShow(pods.getBatteryLevel, batteryAnswer);
export const checkMode = () => askAndShow(pods.getPodMode, modeAnswer);
export const checkFolder = () => askAndShow(pods.getActiveFolderNumber, folderAnswer);

export const forceFirmware = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  await dispatch(getLatestFirmwareVersion());
  const { latestFirmwareVersion } = getState().pod;
  if (latestFirmwareVersion) {
    await dispatch(command((pod) => familyOf(pod).update(pod, latestFirmwareVersion)));
  }
};

export const restart = () => command(pods.resetPod);
export const setTransferLights = (isOn: boolean) => command((pod) => pods.setPodLEDState(pod, true, isOn));
export const setFlightMode = () => command(pods.setFlightMode);
export const setShippingMode = () => command(pods.setShippingMode);

export const clear = () =>
  confirmed(
    translate('settingsDebugScreen.Clear Pod'),
    translate('settingsDebugScreen.Clearing a pod will clear all data from the pod Do you wish to continue?'),
    command(pods.clearPod),
  );

export const format = () =>
  confirmed(
    translate('settingsDebugScreen.Format Pod'),
    translate(
      'settingsDebugScreen.Formatting a pod will clear all data from the pod Do you wish to continue?',
    ),
    command(pods.formatPod),
  );

/** Brings one session of the list to the server, whatever it has already. */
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
