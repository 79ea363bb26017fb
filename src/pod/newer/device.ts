import { RequestFailure } from '@/core/api/answers/RequestFailure';
import { EnvConfig } from '@/core/config/EnvConfig';
import { logError } from '@/core/log';
import type { AppThunk } from '@/core/store/AppThunk';
import type { OrbaniApi, OrbaniDevice, OrbaniReading, OrbaniThresholdBands } from '@/platform/pod/orbaniApi';
import { withSilenceTimeout } from '@/pod/link/withSilenceTimeout';
import type { PodRecord } from '@/pod/PodRecord';
import { getFamilyDesc, getFirmware } from './deviceLabels';

/*
 * The device interface identifies a pod by its device id, the server by its serial, which is also its name. No
 * function here rejects: if a pod does not answer, the result is false, undefined or an empty list.
 */

/** The build sets this key, which is the same for all devices. */
export const DUMMY_ENCRYPTION_KEY = EnvConfig.DEVICE_SCAN_KEY ?? '';

export const ThresholdBands: OrbaniThresholdBands = {
  highSpeedDistance: 5,
  timeInRedZone: 5,
  acceleration: 2,
  deceleration: 2,
  velocityEfforts: 5,
};

/** Sent to the device interface with every reading. */
export const READING_WINDOW_S = 60;

/** A sync can go on without the device's details. */
const MAX_WAIT_FOR_DETAILS_MS = 10_000;

export type DeviceThunk<Answer> = AppThunk<Promise<Answer>>;

/** The serial as the server writes it, without the zeros after its dash. */
export const k5NameRemoveLeadingZeros = (name: string | undefined) => name?.replace(/-0+/, '-');

const withCleanName = <Named extends { name?: string }>(named: Named): Named => ({
  ...named,
  name: k5NameRemoveLeadingZeros(named.name),
});

export const k5CleanReadDataResponse = (answer: Awaited<ReturnType<OrbaniApi['readDeviceData']>>) =>
  answer && Object.fromEntries(Object.entries(answer).map(([id, reading]) => [id, withCleanName(reading)]));

/**
 * Returns the device interface, or throws once the work has ended or the user has signed out. Call it again before
 * each command.
 */
export type GetOrbaniApi = () => OrbaniApi;

/** Resolves to the fallback when work with a device fails, or when it has not ended after `maxSilenceMs`. */
export const withFallback =
  <Answer>(
    fallback: Answer,
    work: (getOrbaniApi: GetOrbaniApi) => Promise<Answer>,
    maxSilenceMs?: number,
  ): DeviceThunk<Answer> =>
  async (_dispatch, _getState, { orbaniApi, api }) => {
    let isOver = false;
    const getOrbaniApi = () => {
      if (isOver || api.signal.aborted) {
        throw new RequestFailure('cancelled');
      }
      return orbaniApi;
    };
    try {
      return await withSilenceTimeout(() => work(getOrbaniApi), maxSilenceMs);
    } catch (error) {
      logError(error);
      return fallback;
    } finally {
      isOver = true;
    }
  };

/** Finds the newer pods in range. */
export const scanForK5Devices = () =>
  withFallback<OrbaniDevice[]>([], async (getOrbaniApi) =>
    Object.values((await getOrbaniApi().getDevices(DUMMY_ENCRYPTION_KEY)) ?? {}).map(withCleanName),
  );

/** Scans for the pod if its device id is not known yet. */
export const getDeviceBleId =
  (pod: PodRecord | null): DeviceThunk<string | undefined> =>
  async (dispatch) => {
    if (!pod?.uuid) {
      return undefined;
    }
    if (pod.deviceId) {
      return pod.deviceId;
    }
    const devices = await dispatch(scanForK5Devices());
    return devices.find(({ name }) => name === pod.uuid)?.id;
  };

export const readDeviceData = (deviceId: string) =>
  withFallback<OrbaniReading | undefined>(undefined, async (getOrbaniApi) => {
    const answer = await getOrbaniApi().readDeviceData([deviceId], ThresholdBands, READING_WINDOW_S);
    const reading = k5CleanReadDataResponse(answer)?.[deviceId];
    return reading?.error ? undefined : reading;
  });

/** Runs a command on a pod's device. Resolves to the fallback if the command fails or no device is found. */
export const withDevice =
  <Answer>(
    pod: PodRecord | null,
    fallback: Answer,
    command: (getOrbaniApi: GetOrbaniApi, deviceId: string) => Promise<Answer>,
    maxSilenceMs?: number,
  ): DeviceThunk<Answer> =>
  (dispatch) =>
    dispatch(
      withFallback(
        fallback,
        async (getOrbaniApi) => {
          const deviceId = await dispatch(getDeviceBleId(pod));
          return deviceId ? command(getOrbaniApi, deviceId) : fallback;
        },
        maxSilenceMs,
      ),
    );

interface DeviceDetails {
  firmware: string;
  family: string;
}

export const getDeviceDetails = (pod: PodRecord) =>
  withDevice<DeviceDetails | undefined>(
    pod,
    undefined,
    async (getOrbaniApi, deviceId) => {
      const { firmware, family } = await getOrbaniApi().getDeviceDetail(deviceId);
      return { firmware: getFirmware(firmware), family: getFamilyDesc(family) };
    },
    MAX_WAIT_FOR_DETAILS_MS,
  );
