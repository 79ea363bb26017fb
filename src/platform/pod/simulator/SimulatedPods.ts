import { isIOS } from '@/platform/device/os';
import { piecesOfFile, rawFile } from '@/platform/memory/rawFile';
import type {
  FoundPod,
  ListedSession,
  PodCommands,
  PodEvent,
  PodEvents,
  PodModule,
} from '@/platform/pod/podModule';
import { msToPodTime } from '@/platform/pod/podTime';
import { recordingFile } from './recordingFile';

export interface SimulatedRecording {
  sessionNumber: number;
  /** Milliseconds since 1970. */
  startedAt: number;
  /** Bytes; half an hour of football is about a megabyte. */
  size: number;
  /** How many more times the pod reports the session as empty. Infinite for a session that stays empty. */
  emptyAnswers: number;
}

/** The faults that tests, and people who try the app, can simulate. */
export type PodFault =
  | 'outOfRange'
  /** Another user has registered this pod. */
  | 'taken'
  /** Reading a session fails half-way with an error. */
  | 'interruptedRead'
  /** Reading a session stops half-way without an error. */
  | 'silentRead'
  /** The pod refuses new firmware. */
  | 'refusedFlash';

/** For each mode, one of the numbers with which a classic pod reports it. */
export const RawPodMode = { Charging: 1, Standby: 3, Active: 6 } as const;

export interface SimulatedPod {
  uuid: string;
  localName: string;
  deviceType: number | null;
  /** The pod's own mode number: 1 and 2 charging, 3 to 5 standby, 6 to 8 recording. */
  mode: number;
  battery: number;
  firmware: string;
  recordings: SimulatedRecording[];
  isOn: boolean;
  isInFlightMode: boolean;
  lights: 'off' | 'on' | 'sequence';
  faults: Set<PodFault>;
}

/** The number of steps in which a transfer reports its progress. */
const STEPS = 20;
/** The server's status for a pod that somebody else has registered. */
const TAKEN = 409;
const MESSAGE_BYTES = 100;

/** For 0 ms it uses no timer, since even a timer of 0 ms takes a millisecond. */
const wait = async (ms: number) => {
  if (ms > 0) {
    await new Promise<void>((resolve) => setTimeout(resolve, ms));
  }
};

/** The codes with which the pod module rejects a command. The app knows them as `ErrorCodes`. */
const EMPTY_SESSION = 604;
const SCANNING_TIMED_OUT = 801;
const CONNECTING_TIMED_OUT = 802;

const failure = (code: number, message: string) => Object.assign(new Error(message), { code });

/** When a search finds no pod in time, the iOS and Android modules throw different errors. */
const scanTimeout = (message: string) =>
  isIOS() ? failure(SCANNING_TIMED_OUT, message) : new Error('example.pods.ScanTimeoutException');

const snapshotOf = ({ sessionNumber, startedAt, size }: SimulatedRecording): ListedSession => ({
  sessionNumber,
  estimatedNumMessages: Math.ceil(size / MESSAGE_BYTES),
  snapshotBuffer: `session-${sessionNumber}`,
  startTime: msToPodTime(startedAt),
});

/** Simulates the classic pods for browsers and tests. */
export class SimulatedPods implements PodModule {
  pods: SimulatedPod[] = [];
  /** How long a command or a step of a transfer takes, in milliseconds. */
  delayMs = 0;
  /** Called for every command that reaches a pod. */
  onCommand: (name: string) => void = () => {};
  /** Lets a test put invalid entries into a pod's list of sessions. */
  alterList: (entries: unknown[]) => unknown[] = (entries) => entries;
  private isAdapterOn = true;
  private readonly listeners: { [Event in PodEvent]: Set<(value: PodEvents[Event]) => void> } = {
    ProgressEvent: new Set(),
    AdapterStateEvent: new Set(),
  };

  listen<Event extends PodEvent>(event: Event, listener: (value: PodEvents[Event]) => void) {
    this.listeners[event].add(listener);
    return () => {
      this.listeners[event].delete(listener);
    };
  }

  switchAdapter(isOn: boolean) {
    this.isAdapterOn = isOn;
    this.emit('AdapterStateEvent', isOn);
  }

  readonly commands: PodCommands = {
    getBluetoothState: async () => this.isAdapterOn,
    isLocationPermissionGranted: async () => true,
    isGPSEnabled: async () => true,
    stopScan: async () => {},
    searchAndPair: (userId, token, appVersion, podUrl) =>
      this.searchAndPair(userId, token, appVersion, podUrl),
    getPodFullState: async (uuid, _localName, isLit) => {
      const pod = await this.reach('getPodFullState', uuid);
      pod.lights = isLit ? 'on' : 'off';
      const { mode, battery, firmware } = pod;
      return {
        podState: mode,
        batteryLevel: battery,
        firmwareVersion: firmware,
        activeFolder: this.nextSessionOf(pod),
      };
    },
    getPodState: async (uuid) => (await this.reach('getPodState', uuid)).mode,
    getBatteryLevel: async (uuid) => (await this.reach('getBatteryLevel', uuid)).battery,
    getFirmwareVersion: async (uuid) => (await this.reach('getFirmwareVersion', uuid)).firmware,
    getActiveFolderNumber: async (uuid) =>
      this.nextSessionOf(await this.reach('getActiveFolderNumber', uuid)),
    getSnapshots: async (uuid, _localName, start, count) => {
      const { recordings } = await this.reach('getSnapshots', uuid);
      // A test may have put invalid entries into the list, which the caller has to notice.
      const listed = recordings.filter(({ sessionNumber }) => sessionNumber >= start).slice(0, count);
      return this.alterList(listed.map(snapshotOf)) as ListedSession[];
    },
    getSession: (uuid, _localName, sessionNumber) => this.readSession(uuid, sessionNumber),
    updateFirmware: (uuid, _localName, filePath) => this.installFirmware(uuid, filePath),
    setLedState: async (uuid, _localName, isLit, isSequence) => {
      const pod = await this.reach('setLedState', uuid);
      pod.lights = isSequence ? 'sequence' : isLit ? 'on' : 'off';
    },
    resetPod: async (uuid) => {
      (await this.reach('resetPod', uuid)).lights = 'off';
    },
    clearPod: async (uuid) => {
      (await this.reach('clearPod', uuid)).recordings = [];
    },
    formatPod: async (uuid) => {
      (await this.reach('formatPod', uuid)).recordings = [];
    },
    setFlightMode: async (uuid) => {
      (await this.reach('setFlightMode', uuid)).isInFlightMode = true;
    },
    setShippingMode: async (uuid) => {
      Object.assign(await this.reach('setShippingMode', uuid), { recordings: [], isOn: false });
    },
    turnOffPod: async (uuid) => {
      (await this.reach('turnOffPod', uuid)).isOn = false;
    },
  };

  private get podsInRange() {
    return this.pods.filter(
      ({ isOn, isInFlightMode, faults }) =>
        this.isAdapterOn && isOn && !isInFlightMode && !faults.has('outOfRange'),
    );
  }

  private async reach(command: string, uuid: string) {
    this.onCommand(command);
    await wait(this.delayMs);
    const pod = this.podsInRange.find((candidate) => candidate.uuid === uuid);
    if (!pod) {
      throw scanTimeout('The pod is not in range');
    }
    return pod;
  }

  private nextSessionOf({ recordings }: SimulatedPod) {
    return Math.max(0, ...recordings.map(({ sessionNumber }) => sessionNumber)) + 1;
  }

  private async searchAndPair(userId: number, token: string, appVersion: string, podUrl: string) {
    this.onCommand('searchAndPair');
    await wait(10 * this.delayMs);
    const inRange = this.podsInRange;
    for (const pod of inRange) {
      if (!pod.faults.has('taken') && (await this.register(pod, `${userId}:${token}`, appVersion, podUrl))) {
        const { uuid, localName, recordings } = pod;
        const found: FoundPod = { uuid, localName, lastSession: recordings.at(-1)?.sessionNumber ?? 0 };
        return JSON.stringify(found);
      }
    }
    // If all pods in range belong to other users, the module's error message is their number.
    throw inRange.length > 0 ? new Error(String(inRange.length)) : scanTimeout('No pod in range');
  }

  private async register(
    { uuid, localName, deviceType }: SimulatedPod,
    token: string,
    appVersion: string,
    podUrl: string,
  ) {
    const { status } = await fetch(podUrl, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json', 'X-XSRF-TOKEN': token, appVersion },
      body: JSON.stringify({ uuid, localName, bleAddress: '', deviceType }),
    });
    if (status !== 200 && status !== TAKEN) {
      throw new Error(`The server answered with status ${status}`);
    }
    return status === 200;
  }

  private async transfer(pod: SimulatedPod) {
    for (let step = 1; step <= STEPS; step++) {
      await wait(this.delayMs);
      const isCutOff = step === STEPS / 2 && pod.faults.has('interruptedRead');
      if (isCutOff || !this.podsInRange.includes(pod)) {
        throw failure(CONNECTING_TIMED_OUT, 'The pod has left');
      }
      this.emit('ProgressEvent', (100 * step) / STEPS);
      if (step === STEPS / 2 && pod.faults.has('silentRead')) {
        await new Promise(() => {});
      }
    }
  }

  private async readSession(uuid: string, sessionNumber: number) {
    const pod = await this.reach('getSession', uuid);
    const recording = pod.recordings.find((candidate) => candidate.sessionNumber === sessionNumber);
    if (!recording || recording.emptyAnswers > 0) {
      if (recording) {
        recording.emptyAnswers -= 1;
      }
      throw failure(EMPTY_SESSION, 'The session is empty');
    }
    await this.transfer(pod);
    const path = `/cache/${uuid}-${sessionNumber}.dat`;
    await rawFile.create(path, recordingFile(sessionNumber, recording.startedAt, recording.size));
    return path;
  }

  private async installFirmware(uuid: string, filePath: string) {
    const pod = await this.reach('updateFirmware', uuid);
    // The local server's firmware file begins with its version, which has five characters.
    const version = piecesOfFile(filePath)?.[0]?.subarray(0, 5);
    if (!version || !filePath.startsWith('/')) {
      throw new Error(`No such file: ${filePath}`);
    }
    await this.transfer(pod);
    if (pod.faults.has('refusedFlash')) {
      throw new Error('The pod refused the firmware');
    }
    // The update restarts the pod, which switches its lights off.
    Object.assign(pod, { firmware: `${String.fromCharCode(...version)} simulated`, lights: 'off' });
  }

  private emit<Event extends PodEvent>(event: Event, value: PodEvents[Event]) {
    for (const listener of [...this.listeners[event]]) {
      listener(value);
    }
  }
}
