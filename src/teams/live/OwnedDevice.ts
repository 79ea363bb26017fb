import * as v from 'valibot';
import type { OrbaniDevice } from '@/platform/pod/orbaniApi';

/** A device of the coach's account. `uuid` is its name, without the zeros that the device writes after the dash. */
export const OwnedDevice = v.object({ uuid: v.string() });
export type OwnedDevice = v.InferOutput<typeof OwnedDevice>;

/** Returns the devices in range that belong to the coach's account. */
export const getOwnedScannedDevices = (
  owned: readonly OwnedDevice[],
  scanned: readonly OrbaniDevice[],
): readonly OrbaniDevice[] => scanned.filter(({ name }) => owned.some(({ uuid }) => uuid === name));
