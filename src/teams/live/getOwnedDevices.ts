import * as v from 'valibot';
import type { Api } from '@/core/api/Api';
import { LiveDevicesApi } from '@/core/api/ServerApiClient';
import { check } from '@/core/data/check';
import { listOf } from '@/core/data/readers';
import { logError } from '@/core/log';
import type { OrbaniDevice } from '@/platform/pod/orbaniApi';

/** The name that the device itself tells, without the zeros after its dash. */
const OwnedDevice = v.object({ uuid: v.string() });
export type OwnedDevice = v.InferOutput<typeof OwnedDevice>;

/** The devices of the coach's account, without a network as last listed; none when the server does not tell. */
export const getOwnedDevices = async (api: Api): Promise<readonly OwnedDevice[]> => {
  try {
    const { data } = await new LiveDevicesApi(api).getOwnedDevices();
    return check(listOf(OwnedDevice), data) ?? [];
  } catch (error) {
    logError(error);
    return [];
  }
};

/** Those of the devices in range that belong to the coach's account. */
export const getOwnedScannedDevices = (
  owned: readonly OwnedDevice[],
  scanned: readonly OrbaniDevice[],
): readonly OrbaniDevice[] => scanned.filter(({ name }) => owned.some(({ uuid }) => uuid === name));
