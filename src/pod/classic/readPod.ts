import type { Api } from '@/core/api/Api';
import { logError } from '@/core/log';
import type { AppThunk } from '@/core/store/AppThunk';
import { sleep } from '@/core/time/waiting';
import { assertBluetoothPermissions } from '@/pod/bluetooth/bluetoothPermissions';
import { requestLocationPermission } from '@/pod/bluetooth/locationPermission';
import { logDiagnostic } from '@/pod/link/logDiagnostic';
import { type PodLink, podLink } from '@/pod/link/podLink';
import { PodMode, podModeFromRaw } from '@/pod/PodMode';
import type { PodRecord } from '@/pod/PodRecord';
import { readUsersPods } from '@/pod/pairing/serverPod';
import { watchReading } from '@/pod/pairing/watchReading';
import {
  CHECKING_POD_FAILED,
  CHECKING_POD_RUNNING,
  CHECKING_POD_SUCCESS,
  FIRMWARE_LATEST_VERSION_SUCCESS,
  FIRMWARE_UPDATE_SUCCESS_CHANGE,
  SET_SILENT_LOADING,
} from '@/pod/podActions';
import { isUnexplained, podFailure } from '@/pod/podFailure';
import { type PodState, selectOfferedSessions } from '@/pod/podSlice';
import type { RecordedSession } from '@/pod/RecordedSession';
import { reportFlightModeOff } from '@/pod/server/flightModeReport';
import { logPodInformationToServer } from '@/pod/server/podLog';
import { fetchLatestFirmwareVersion, reportMissedUpdate } from '@/pod/server/podServer';
import { sessionsToOffer } from '@/pod/upload/podList';
import { clearFlashNote, isFlashBroken } from './brokenFlash';
import { type LogLine, readOtherBrandValues, readOwnBrandValues } from './podValues';
import { listClassicPod } from './sessionListing';

const MAX_WAIT_FOR_VERSION_MS = 3000;

/** Asks a recording pod only for its mode, and does not turn on its lights. */
const readValues = async (
  link: PodLink,
  isOwnBrand: boolean,
  light: boolean,
  known: PodState,
  logLine: LogLine,
) => {
  if (!isOwnBrand) {
    return readOtherBrandValues(link, light, logLine);
  }
  const rawMode = await link.getPodMode();
  if (podModeFromRaw(rawMode) === PodMode.Active) {
    const { batteryLevel, firmwareVersion, activeFolderNumber } = known;
    return { rawMode, battery: batteryLevel, firmware: firmwareVersion, folder: activeFolderNumber };
  }
  return readOwnBrandValues(link, light, rawMode, logLine);
};

const readServerRecord = async (api: Api, pod: PodRecord, logLine: LogLine) => {
  const [record] = await readUsersPods(api);
  if (record) {
    logPodInformationToServer(api, {
      logType: 'Getting pod state ',
      pod,
      snapshots: [],
      message: `Getting pod state - session number: ${pod.lastSessionNumber ?? 0}`,
    });
  }
  logLine(`Last Session Folder: ${record?.lastSessionNumber || pod.lastSessionNumber || 0}`);
  return record;
};

/** `newSnapshots` is null if the pod or the server could not be asked, and empty if there are no new sessions. */
const findNewSessions = async (
  api: Api,
  pod: PodRecord,
  offered: readonly RecordedSession[] | null,
  logLine: LogLine,
) => {
  try {
    const listing = await listClassicPod(api, pod, { attempts: 2, offered });
    return { newSnapshots: sessionsToOffer(listing), refusedSessions: listing.refused.length };
  } catch (error) {
    logError(error);
    logLine('Get snapshots failed');
    return { newSnapshots: null, failureReason: podFailure(error).failureReason };
  }
};

const failReading =
  (pod: PodRecord, error: unknown): AppThunk<Promise<void>> =>
  async (dispatch, _getState, { api }) => {
    dispatch(CHECKING_POD_FAILED(error));
    if (isUnexplained(podFailure(error).failureReason) && (await isFlashBroken(api, pod.uuid))) {
      // Only another firmware update can repair the pod.
      dispatch(FIRMWARE_UPDATE_SUCCESS_CHANGE(false));
    }
  };

export interface ReadingOptions {
  /** Whether the pod should turn on its lights, so that the user sees which pod is meant. */
  light?: boolean;
  /** Given while the pod is being paired. Aborted when the user cancels the pairing or begins another one. */
  pairing?: AbortSignal;
}

/** Reads a classic pod, and what the server knows about it, into the store. */
export const getPodFullState =
  (
    pod: PodRecord,
    isOwnBrand: boolean,
    { light = false, pairing }: ReadingOptions = {},
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState, { api }) => {
    const logLine: LogLine = (line) => dispatch(logDiagnostic(line));
    dispatch(CHECKING_POD_RUNNING());
    const isStillValid = watchReading(getState, pod, pairing);
    const latestFirmware = fetchLatestFirmwareVersion(api).catch(logError);
    try {
      await requestLocationPermission();
      await assertBluetoothPermissions();
      const link = podLink(pod, api.signal);
      const known = getState().pod;
      const { rawMode, battery, firmware, folder } = await readValues(
        link,
        isOwnBrand,
        light,
        known,
        logLine,
      );
      const record = await readServerRecord(api, pod, logLine);
      const isRecording = isOwnBrand && podModeFromRaw(rawMode) === PodMode.Active;
      const offered = selectOfferedSessions(getState(), pod);
      const found = isRecording ? { newSnapshots: null } : await findNewSessions(api, pod, offered, logLine);
      const latestVersion =
        (await Promise.race([latestFirmware, sleep(MAX_WAIT_FOR_VERSION_MS)])) || undefined;
      if (!isStillValid()) {
        return;
      }
      logLine('Poll was successful');
      dispatch(
        CHECKING_POD_SUCCESS({
          pod: { ...pod, deviceType: record?.deviceType ?? null },
          podMode: rawMode,
          activeFolderNumber: folder,
          batteryLevel: battery,
          firmware,
          ...found,
        }),
      );
      // Dispatched together with the reading: if the offer of an update came later, a button could change just
      // before the user taps it.
      if (latestVersion) {
        dispatch(FIRMWARE_LATEST_VERSION_SUCCESS(latestVersion));
      }
      if (isOwnBrand) {
        dispatch(reportFlightModeOff(pod));
      }
      if (isOwnBrand && !pairing && firmware && firmware !== 'unknown') {
        clearFlashNote(api, pod.uuid);
        dispatch(reportMissedUpdate(pod, firmware, latestVersion));
      }
    } catch (error) {
      logError(error);
      logLine('Poll  failed');
      if (isStillValid()) {
        await dispatch(failReading(pod, error));
      }
    } finally {
      dispatch(SET_SILENT_LOADING(false));
    }
  };
