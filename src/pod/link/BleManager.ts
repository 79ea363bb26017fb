import { RequestFailure } from '@/core/api/RequestFailure';
import { isRecord } from '@/core/isRecord';
import { logError } from '@/core/log';
import { appStore } from '@/core/store/appStore';
import { sleep } from '@/core/time/waiting';
import { isAndroid } from '@/platform/device/os';
import { hasPodModule, openPodModule, type PodCommands, type PodModule } from '@/platform/pod/podModule';
import { BLUETOOTH_ON, LOCATION_GPS_ON, LOCATION_PERMISSION_ON } from '@/pod/bluetooth/bleStatusSlice';
import { requestBluetoothPermissions } from '@/pod/bluetooth/bluetoothPermissions';
import { isRunvikPodFromLocalName } from '@/pod/podBrand';
import type { PodSnapshot } from '@/pod/RecordedSession';
import { failWhenSilent } from './failWhenSilent';
import { messageOf } from './messageOf';
import { say } from './say';

type LocalName = string | null;

/** What one combined reading told; a value that the pod kept to itself is missing. */
export interface PodFullState {
  podState?: number;
  batteryLevel?: number;
  firmwareVersion?: string;
  activeFolder?: number;
}

/** The pod needs a moment after a long transfer. */
const PAUSE_MS = 250;

/** The pods list no more sessions than this at once. */
export const MOST_SNAPSHOTS = 249;

const numberFrom = (answer: unknown) => {
  const number = typeof answer === 'string' ? Number.parseFloat(answer) : answer;
  if (typeof number !== 'number' || !Number.isFinite(number)) {
    throw new Error('The pod answered no number');
  }
  return number;
};

const textFrom = (answer: unknown) => {
  if (typeof answer !== 'string') {
    throw new Error('The pod answered no text');
  }
  return answer;
};

const numberOr = <Fallback>(value: unknown, fallback: Fallback) =>
  typeof value === 'number' && Number.isFinite(value) ? value : fallback;

const fullStateFrom = (answer: unknown): PodFullState => {
  const state = isRecord(answer) ? answer : {};
  return {
    podState: numberOr(state.podState, undefined),
    batteryLevel: numberOr(state.batteryLevel, undefined),
    firmwareVersion: typeof state.firmwareVersion === 'string' ? state.firmwareVersion : undefined,
    activeFolder: numberOr(state.activeFolder, undefined),
  };
};

const snapshotFrom = (entry: unknown): PodSnapshot => {
  const { sessionNumber, estimatedNumMessages, snapshotBuffer, startTime } = isRecord(entry) ? entry : {};
  return {
    sessionNumber: numberFrom(sessionNumber),
    estimatedNumMessages: numberOr(estimatedNumMessages, 0),
    snapshotBuffer,
    startTime: numberOr(startTime, 0),
  };
};

const tell = (line: string) => appStore.dispatch(say(line));

const tellFailedBattery = (error: unknown) => `Requesting battery failed. ${messageOf(error)}`;

/** Does not wait for work that nobody needs any longer. */
const unlessAborted = <Result>(signal: AbortSignal, work: Promise<Result>) =>
  new Promise<Result>((resolve, reject) => {
    const giveUp = () => reject(new RequestFailure('ended'));
    signal.addEventListener('abort', giveUp);
    work.then(resolve, reject).finally(() => signal.removeEventListener('abort', giveUp));
  });

/**
 * The one way to a classic pod. A pod does one thing at a time, so commands wait for their turn; one that
 * shows no sign of life for two minutes fails and lets the next one go on.
 */
class PodManager {
  private module: PodModule | null = null;
  /** Falls when the module is given back. */
  private closing = new AbortController();
  private lastTurn: Promise<unknown> = Promise.resolve();
  private endSearch: () => void = () => {};
  private stopAdapterEvents: () => void = () => {};

  /** Called at every session start; it does nothing while a module is held. */
  readonly initBleModule = () => {
    if (this.module) {
      return;
    }
    this.module = openPodModule();
    this.closing = new AbortController();
    this.getBluetoothState();
    this.monitorAdapterState();
    if (isAndroid()) {
      this.getAndroidGPSState();
      this.getAndroidLocationPermissionState();
      requestBluetoothPermissions();
    }
  };

  /** Called at every sign-out: what still runs fails, and no command reaches a pod before the next start. */
  readonly resetBleModule = () => {
    this.removeAdapterListeners();
    this.stopDeviceScan();
    this.module = null;
    this.lastTurn = Promise.resolve();
    this.closing.abort();
  };

  /** Whether this build has the module of the pods' maker. */
  readonly canTalkToPods = hasPodModule;

  readonly monitorAdapterState = () => {
    this.removeAdapterListeners();
    this.stopAdapterEvents =
      this.module?.listen('AdapterStateEvent', (isOn) => appStore.dispatch(BLUETOOTH_ON(Boolean(isOn)))) ??
      (() => {});
  };

  readonly removeAdapterListeners = () => {
    this.stopAdapterEvents();
    this.stopAdapterEvents = () => {};
  };

  /** Android's module tells a pod's whole state at once. */
  readonly isAndroidNewModule = () => isAndroid() && this.module !== null;

  readonly getBluetoothState = () =>
    this.readPhone('getBluetoothState', (isOn) => appStore.dispatch(BLUETOOTH_ON(isOn)));

  readonly getAndroidLocationPermissionState = async () => {
    if (this.isAndroidNewModule()) {
      await this.readPhone('isLocationPermissionGranted', (isGranted) => {
        if (isGranted !== appStore.getState().bleStatus.locationPermissionEnabled) {
          appStore.dispatch(LOCATION_PERMISSION_ON(isGranted));
        }
      });
    }
  };

  readonly getAndroidGPSState = async () => {
    if (this.isAndroidNewModule()) {
      await this.readPhone('isGPSEnabled', (isOn) => {
        if (isOn !== appStore.getState().bleStatus.locationGPSEnabled) {
          appStore.dispatch(LOCATION_GPS_ON(isOn));
        }
      });
    }
  };

  /** A given-up search holds nobody up, even when the module is slow to notice. */
  readonly stopDeviceScan = async () => {
    this.endSearch();
    await this.module?.commands.stopScan().catch(logError);
  };

  /** Answers the found pod's record as JSON. The search lasts until it ends or `stopDeviceScan` is called. */
  readonly searchAndPair = (userId: number, token: string, appVersion: string, podUrl: string) => {
    const search = this.lastTurn.then(async () =>
      textFrom(await this.commands().searchAndPair(userId, token, appVersion, podUrl)),
    );
    this.lastTurn = Promise.race([
      search.catch(() => {}),
      new Promise<void>((resolve) => {
        this.endSearch = resolve;
      }),
    ]);
    return search;
  };

  /** Null when the pod answered no list. */
  readonly getSnapshots = async (uuid: string, localName: LocalName, start: number) => {
    const answer = await this.run(({ getSnapshots }) => getSnapshots(uuid, localName, start, MOST_SNAPSHOTS));
    return Array.isArray(answer) ? answer.map(snapshotFrom) : null;
  };

  /** Reads one session into a file and answers its path. */
  readonly getSession = (
    uuid: string,
    localName: LocalName,
    sessionNumber: number,
    estimatedNumMessages: number,
    onProgress: (percent: number) => void,
  ) =>
    this.transfer(onProgress, async (commands) => {
      const isOwnBrand = isRunvikPodFromLocalName(localName);
      const readBattery = () => commands.getBatteryLevel(uuid, localName);
      const reportBattery = async () => {
        tell('Requesting battery level.');
        if (isOwnBrand) {
          const line = await readBattery().then((level) => `Battery level: ${level}`, tellFailedBattery);
          tell(line);
        }
      };
      try {
        if (isOwnBrand) {
          await readBattery();
        }
        const path = textFrom(
          await commands.getSession(uuid, localName, sessionNumber, estimatedNumMessages),
        );
        tell('Got session off pod.');
        await sleep(PAUSE_MS);
        await reportBattery();
        return path;
      } catch (error) {
        tell(`Error syncing session: ${messageOf(error)}`);
        await reportBattery();
        throw error;
      }
    });

  readonly updateFirmware = (
    uuid: string,
    localName: LocalName,
    filePath: string,
    onProgress: (percent: number) => void,
  ) => this.transfer(onProgress, (commands) => commands.updateFirmware(uuid, localName, filePath));

  readonly getPodFullState = async (uuid: string, localName: LocalName, light: boolean) =>
    fullStateFrom(await this.run((commands) => commands.getPodFullState(uuid, localName, light)));

  readonly getFirmwareVersion = async (uuid: string, localName: LocalName) =>
    textFrom(await this.run((commands) => commands.getFirmwareVersion(uuid, localName)));

  readonly getBatteryLevel = async (uuid: string, localName: LocalName) =>
    numberFrom(await this.run((commands) => commands.getBatteryLevel(uuid, localName)));

  readonly getPodMode = async (uuid: string, localName: LocalName) =>
    numberFrom(await this.run((commands) => commands.getPodState(uuid, localName)));

  readonly getActiveFolderNumber = async (uuid: string, localName: LocalName) =>
    numberFrom(await this.run((commands) => commands.getActiveFolderNumber(uuid, localName)));

  /** The second flag lets the pod's lights run in sequence, as they do while it transfers. */
  readonly setLEDState = (uuid: string, localName: LocalName, light: boolean, sequence: boolean) =>
    this.run((commands) => commands.setLedState(uuid, localName, light, sequence));

  readonly resetPod = (uuid: string, localName: LocalName) =>
    this.run((commands) => commands.resetPod(uuid, localName));

  readonly clearPod = (uuid: string, localName: LocalName) =>
    this.run((commands) => commands.clearPod(uuid, localName));

  readonly formatPod = (uuid: string, localName: LocalName) =>
    this.run((commands) => commands.formatPod(uuid, localName));

  readonly setFlightMode = (uuid: string, localName: LocalName) =>
    this.run((commands) => commands.setFlightMode(uuid, localName));

  readonly setShippingMode = (uuid: string, localName: LocalName) =>
    this.run((commands) => commands.setShippingMode(uuid, localName));

  readonly turnOffPod = (uuid: string, localName: LocalName) =>
    this.run((commands) => commands.turnOffPod(uuid, localName));

  private commands() {
    if (!this.module) {
      throw new Error("This build can't talk to pods: the pod maker's module is not part of it");
    }
    return this.module.commands;
  }

  private async readPhone(
    reading: 'getBluetoothState' | 'isLocationPermissionGranted' | 'isGPSEnabled',
    store: (flag: boolean) => void,
  ) {
    try {
      store(Boolean(await this.commands()[reading]()));
    } catch (error) {
      logError(error);
    }
  }

  /** Does one thing when the pod is free. */
  private run<Result>(work: (commands: PodCommands, heard: () => void) => Promise<Result>): Promise<Result> {
    const { signal } = this.closing;
    const turn = this.lastTurn.then(() => {
      if (signal.aborted) {
        throw new RequestFailure('ended');
      }
      return unlessAborted(
        signal,
        failWhenSilent((heard) => work(this.commands(), heard)),
      );
    });
    this.lastTurn = turn.catch(() => {});
    return turn;
  }

  private transfer<Result>(
    onProgress: (percent: number) => void,
    work: (commands: PodCommands) => Promise<Result>,
  ) {
    return this.run(async (commands, heard) => {
      let furthest = 0;
      const stopListening = this.module?.listen('ProgressEvent', (value) => {
        const percent = numberOr(value, 0);
        // A pod that repeats itself gets nowhere.
        if (percent > furthest) {
          furthest = percent;
          heard();
        }
        onProgress(percent);
      });
      return work(commands).finally(() => stopListening?.());
    });
  }
}

export const BleManager = new PodManager();
