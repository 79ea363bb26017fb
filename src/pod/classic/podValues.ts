import { sleep } from '@/core/time/waiting';
import { TimeoutError } from '@/platform/device/TimeoutError';
import { BleManager } from '@/pod/link/BleManager';
import { isScanTimeout } from '@/pod/link/messageOf';
import type { PodLink } from '@/pod/link/podLink';

/** The values that a classic pod reports about itself. */
interface PodValues {
  /** The pod's own mode number. */
  rawMode: number | null;
  battery: number;
  firmware: string;
  folder: number;
}

/** What the app assumes until the pod has reported a value. */
const UNREPORTED: PodValues = { rawMode: null, battery: 100, firmware: 'unknown', folder: 0 };

/** Pods of other brands report only their folder, and only in standby, which has the mode number 3. */
const OTHER_BRAND: PodValues = { ...UNREPORTED, rawMode: 3, firmware: 'strv' };

const hasValue = ({ rawMode, firmware, folder }: PodValues) =>
  rawMode !== null || firmware !== UNREPORTED.firmware || folder > 0;

/** Adds a line to the diagnostics that a tester can see. */
export type LogLine = (line: string) => void;

/** The pod needs this pause between two requests. */
const PAUSE_MS = 250;

/*
 * These functions write each value into `values` as soon as the pod has reported it, so that the first values can be
 * kept if a later request fails.
 */

const readFolder = async (link: PodLink, values: PodValues, logLine: LogLine) => {
  values.folder = await link.getActiveFolderNumber();
  logLine(`Active Folder: ${values.folder}`);
  await sleep(PAUSE_MS);
};

const readOneByOne = async (
  link: PodLink,
  light: boolean,
  rawMode: number,
  values: PodValues,
  logLine: LogLine,
) => {
  await (light ? link.showLights() : link.turnLightsOff());
  logLine('LEDs set');
  await sleep(PAUSE_MS);
  values.rawMode = rawMode;
  logLine(`Pod Mode: ${values.rawMode}`);
  values.battery = await link.getBatteryLevel();
  logLine(`Battery Level: ${values.battery}`);
  await sleep(PAUSE_MS);
  values.firmware = (await link.getFirmwareVersion()) || values.firmware;
  logLine(`Firmware: ${values.firmware}`);
  await sleep(PAUSE_MS);
  await readFolder(link, values, logLine);
};

const readAtOnce = async (link: PodLink, light: boolean, values: PodValues, logLine: LogLine) => {
  const { podState, batteryLevel, firmwareVersion, activeFolder } = await link.getPodFullState(light);
  values.rawMode = podState ?? values.rawMode;
  values.battery = batteryLevel ?? values.battery;
  values.firmware = firmwareVersion || values.firmware;
  values.folder = activeFolder ?? values.folder;
  logLine('LEDs set');
  logLine(`Pod Mode: ${values.rawMode}`);
  logLine(`Battery Level: ${values.battery}`);
  logLine(`Firmware: ${values.firmware}`);
  logLine(`Active Folder: ${values.folder}`);
  if (!hasValue(values)) {
    throw new Error('The pod gave none of its values');
  }
};

/**
 * Reads an own-brand pod, which has just reported its mode and so is in reach. Therefore it may leave out some of the
 * values. `light` says whether the pod's lights should be on.
 */
export const readOwnBrandValues = async (
  link: PodLink,
  light: boolean,
  rawMode: number,
  logLine: LogLine,
) => {
  const values = { ...UNREPORTED };
  await sleep(PAUSE_MS);
  try {
    await (BleManager.isAndroidNewModule()
      ? readAtOnce(link, light, values, logLine)
      : readOneByOne(link, light, rawMode, values, logLine));
  } catch (error) {
    const hasLeft = isScanTimeout(error) || error instanceof TimeoutError;
    if (hasLeft || !hasValue(values)) {
      throw error;
    }
  }
  return values;
};

export const readOtherBrandValues = async (link: PodLink, light: boolean, logLine: LogLine) => {
  if (BleManager.isAndroidNewModule()) {
    const values = { ...UNREPORTED };
    await readAtOnce(link, light, values, logLine);
    return values;
  }
  const values = { ...OTHER_BRAND };
  await readFolder(link, values, logLine);
  return values;
};
