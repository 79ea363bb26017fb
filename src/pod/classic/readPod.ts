import type { Api } from '@/core/api/Api';
import { POD } from '@/core/api/endpoints';
import { logError } from '@/core/log';
import type { AppThunk } from '@/core/store/AppThunk';
import { sleep } from '@/core/time/waiting';
import {
  requestBluetoothPermissions,
  showBluetoothPermissionAlertError,
} from '@/pod/bluetooth/bluetoothPermissions';
import { requestLocationPermission } from '@/pod/bluetooth/locationPermission';
import { BleManager } from '@/pod/link/BleManager';
import { messageOf } from '@/pod/link/messageOf';
import { type PodLink, podLink } from '@/pod/link/podLink';
import { say } from '@/pod/link/say';
import type { PodRecord } from '@/pod/PodRecord';
import { podRecordFrom } from '@/pod/pairing/serverPod';
import {
  CHECKING_POD_FAILED,
  CHECKING_POD_RUNNING,
  CHECKING_POD_SUCCESS,
  REFRESHING_POD_RUNNING,
  SET_SILENT_LOADING,
} from '@/pod/podActions';
import { isRunvikPodFromLocalName } from '@/pod/podBrand';
import type { PodState } from '@/pod/podSlice';
import { raiseSessionsNotification } from '@/pod/polling/polling';
import { logPodInformationToServer } from '@/pod/server/podLog';
import { getLatestFirmwareVersion } from '@/pod/server/podServer';
import { updateFlightMode } from './podCommands';
import { checkForNewSessions } from './sessionListing';

const PAUSE_MS = 250;

/** The whole name of the exception with which Android's module gives up its search. */
const SCAN_TIMEOUT = 'com.runvik.ble.ScanTimeoutException';

/** The earlier brand's pods answer little more than their folder, and only while they stand by. */
const EARLIER_BRAND_VALUES = { rawMode: 3, firmware: 'strv' };

/** What the pod tells of itself; a value stands as long as the pod tells no other. */
interface PodValues {
  rawMode: number | null;
  battery: number;
  firmware: string;
  folder: number;
}

type Tell = (line: string) => void;

const readFolder = async (link: PodLink, values: PodValues, tell: Tell) => {
  values.folder = await link.getActiveFolderNumber();
  tell(`Active Folder: ${values.folder}`);
  await sleep(PAUSE_MS);
};

/** A pod needs a pause between two questions. */
const readOneByOne = async (link: PodLink, light: boolean, values: PodValues, tell: Tell) => {
  await link.setLEDState(light, false);
  tell('LEDs set');
  await sleep(PAUSE_MS);
  values.rawMode = await link.getPodMode();
  tell(`Pod Mode: ${values.rawMode}`);
  values.battery = await link.getBatteryLevel();
  tell(`Battery Level: ${values.battery}`);
  await sleep(PAUSE_MS);
  values.firmware = (await link.getFirmwareVersion()) || values.firmware;
  tell(`Firmware: ${values.firmware}`);
  await sleep(PAUSE_MS);
  await readFolder(link, values, tell);
};

const readAtOnce = async (link: PodLink, light: boolean, values: PodValues, tell: Tell) => {
  const { podState, batteryLevel, firmwareVersion, activeFolder } = await link.getPodFullState(light);
  values.rawMode = podState ?? values.rawMode;
  values.battery = batteryLevel ?? values.battery;
  values.firmware = firmwareVersion || values.firmware;
  values.folder = activeFolder ?? values.folder;
  tell('LEDs set');
  tell(`Pod Mode: ${values.rawMode}`);
  tell(`Battery Level: ${values.battery}`);
  tell(`Firmware: ${values.firmware}`);
  tell(`Active Folder: ${values.folder}`);
};

/** Fails only when the pod is out of reach: an own-brand pod may keep some of its values to itself. */
const readValues = async (link: PodLink, pod: PodRecord, light: boolean, tell: Tell) => {
  const isOwnBrand = isRunvikPodFromLocalName(pod.localName);
  const values: PodValues = { rawMode: null, battery: 100, firmware: 'unknown', folder: 0 };
  try {
    if (BleManager.isAndroidNewModule()) {
      await readAtOnce(link, light, values, tell);
    } else if (isOwnBrand) {
      await readOneByOne(link, light, values, tell);
    } else {
      Object.assign(values, EARLIER_BRAND_VALUES);
      await readFolder(link, values, tell);
    }
  } catch (error) {
    if (!isOwnBrand || messageOf(error) === SCAN_TIMEOUT) {
      throw error;
    }
  }
  return values;
};

const readServerRecord = async (api: Api, pod: PodRecord) => {
  const record = podRecordFrom((await api.get(POD)).data);
  if (record) {
    logPodInformationToServer(api, {
      logType: 'Getting pod state ',
      pod,
      snapshots: [],
      message: `Getting pod state - session number: ${pod.lastSessionNumber ?? 0}`,
    });
  }
  return record;
};

/** Null when the pod could not be asked: that is not the same as a pod without new sessions. */
const findNewSessions = async (api: Api, pod: PodRecord, tell: Tell) => {
  try {
    return await checkForNewSessions(api, pod, { attempts: 2 });
  } catch (error) {
    logError(error);
    tell('Get snapshots failed');
    return null;
  }
};

/** Unpaired meanwhile, or its pairing was given up: what the pod says no longer matters. */
export const isWanted = ({ pairedPod }: PodState, { uuid }: PodRecord, pairing?: AbortSignal) =>
  pairing ? !pairing.aborted : pairedPod?.uuid === uuid;

/**
 * Reads a classic pod, and what the server knows of it, into the store. `pairing` is the pairing that the
 * reading belongs to; the pod is not the user's before its end.
 */
export const getPodFullState =
  (
    pod: PodRecord | null,
    _lastSessionNumber?: number,
    raiseNotice = false,
    refreshing = false,
    light = false,
    pairing?: AbortSignal,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState, { api }) => {
    if (!pod) {
      return;
    }
    const tell: Tell = (line) => dispatch(say(line));
    dispatch(refreshing ? REFRESHING_POD_RUNNING() : CHECKING_POD_RUNNING());
    try {
      await requestLocationPermission();
      if (!(await requestBluetoothPermissions())) {
        showBluetoothPermissionAlertError();
        throw new Error('Bluetooth permissions to scan and connect not granted');
      }
      const { rawMode, battery, firmware, folder } = await readValues(
        podLink(pod, api.signal),
        pod,
        light,
        tell,
      );
      const record = await readServerRecord(api, pod);
      tell(`Last Session Folder: ${record?.lastSessionNumber || pod.lastSessionNumber || 0}`);
      const newSnapshots = await findNewSessions(api, pod, tell);
      if (!isWanted(getState().pod, pod, pairing)) {
        return;
      }
      tell('Poll was successful');
      dispatch(
        CHECKING_POD_SUCCESS({
          pod: { ...pod, deviceType: record?.deviceType ?? null },
          podMode: rawMode,
          activeFolderNumber: folder,
          batteryLevel: battery,
          firmware,
          newSnapshots,
        }),
      );
      dispatch(getLatestFirmwareVersion());
      if (pod.isFlightMode) {
        dispatch(updateFlightMode(pod, false));
      }
      if (raiseNotice && newSnapshots && newSnapshots.length > 0) {
        dispatch(raiseSessionsNotification(newSnapshots));
      }
    } catch (error) {
      logError(error);
      tell('Poll  failed');
      if (isWanted(getState().pod, pod, pairing)) {
        dispatch(CHECKING_POD_FAILED(messageOf(error)));
      }
    } finally {
      dispatch(SET_SILENT_LOADING(false));
    }
  };
