import type { OrbaniApi, OrbaniChunkListener, OrbaniReading, OrbaniSession } from '@/platform/pod/orbaniApi';
import { type Runner, runningValues } from './runningValues';

export interface SimulatedNewerPod {
  id: string;
  name: string;
  rssi: number;
  battery: number;
  firmware: readonly [number, number];
  family: readonly [number, number];
  sessions: readonly OrbaniSession[];
  isOn: boolean;
  isInDownloadMode: boolean;
  /** The player who wears the pod. */
  runner: Runner;
  /** The pod is in range, but reading it fails. */
  isSilent: boolean;
}

const DAY_S = 24 * 60 * 60;

/** A quarter past six in the evening, this many days ago, in Unix seconds. */
const eveningBefore = (days: number) => new Date().setHours(18, 15, 0, 0) / 1000 - days * DAY_S;

/** A pod with a match, two training sessions and a recording that is too short for a session. */
export const newerPod = (changes: Partial<SimulatedNewerPod> = {}): SimulatedNewerPod => ({
  id: 'C4:7F:51:0A:3E:92',
  name: 'ORB-00731',
  rssi: -48,
  battery: 82,
  firmware: [12, 35],
  family: [1, 28],
  sessions: [
    { index: 1, createTime: eveningBefore(6), duration: 4210 },
    { index: 2, createTime: eveningBefore(4), duration: 95 },
    { index: 3, createTime: eveningBefore(3), duration: 3605 },
    { index: 4, createTime: eveningBefore(1), duration: 5730 },
  ],
  isOn: true,
  isInDownloadMode: false,
  runner: { startedAt: Date.now(), speed: 1.9, sharpness: 0.5 },
  isSilent: false,
  ...changes,
});

/** How a transfer fails just before its last chunk. */
export type TransferFault =
  /** It ends as if it were complete. */
  | 'lastChunkMissing'
  /** It ends with an error. */
  | 'interrupted'
  /** It never ends. */
  | 'silent';

/** An hour and a half of football is about three megabytes. */
const BYTES_PER_SECOND = 611;
const CHUNK_LENGTH = 16 * 1024;

/** How many times longer the download of a session takes than an answer. */
const ANSWERS_PER_DOWNLOAD = 25;

const wait = (ms: number) => new Promise<void>((resolve) => setTimeout(resolve, ms));

export const lengthOfRecording = ({ duration }: OrbaniSession) => duration * BYTES_PER_SECOND;

/** The bytes of a recording from position `from` on. They never change for the same session. */
export const recordedBytes = (session: OrbaniSession, from = 0, length = lengthOfRecording(session)) =>
  Array.from(
    { length: Math.min(length, lengthOfRecording(session) - from) },
    (_, position) => (session.createTime + 7 * (from + position) + ((from + position) >> 8)) & 0xff,
  );

/** Simulates the newer pods for browsers and tests. */
export class SimulatedNewerPods implements OrbaniApi {
  pods: SimulatedNewerPod[] = [];
  /** How long an answer takes, in milliseconds. */
  delayMs = 0;
  /** Called for every command that reaches the interface. */
  onCommand: (name: keyof OrbaniApi) => void = () => {};
  /** Lets a test put invalid entries into a pod's list of sessions. */
  alterList: (entries: unknown[]) => unknown[] = (entries) => entries;
  transferFault: TransferFault | null = null;
  isBluetoothOn = true;
  readonly failingCommands = new Set<keyof OrbaniApi>();

  async getDevices() {
    await this.begin('getDevices');
    return this.byId(({ id, name, rssi }) => ({ id, name, rssi }));
  }

  async readDeviceData(ids: readonly string[]) {
    await this.begin('readDeviceData');
    return this.byId((pod): OrbaniReading => {
      const { name, rssi, battery, isInDownloadMode, sessions } = pod;
      return {
        ...runningValues(pod.runner, Date.now()),
        name,
        rssi,
        battery,
        isInDownloadMode,
        sessions: Object.fromEntries(sessions.map((session) => [session.index, session])),
        error: pod.isSilent ? 'Device not connected' : '',
      };
    }, ids);
  }

  async getDeviceDetail(id: string) {
    await this.begin('getDeviceDetail');
    const { firmware, family } = this.requirePod(id);
    return { firmware, family };
  }

  async setPassThroughOn(id: string, isOn: boolean) {
    await this.begin('setPassThroughOn');
    this.requirePod(id).isInDownloadMode = isOn;
  }

  async disconnectDevices(ids: readonly string[]) {
    await this.begin('disconnectDevices');
    for (const id of ids) {
      this.requirePod(id);
    }
  }

  async turnOffDevices(ids: readonly string[]) {
    await this.begin('turnOffDevices');
    for (const id of ids) {
      Object.assign(this.requirePod(id), { isOn: false, isInDownloadMode: false });
    }
  }

  async getSessions(id: string) {
    await this.begin('getSessions');
    // A test may have put invalid entries into the list, which the caller has to notice.
    const listed = this.alterList([...this.requireReadyPod(id).sessions]) as OrbaniSession[];
    return Object.fromEntries(listed.entries());
  }

  async downloadSession(id: string, index: number, onChunk: OrbaniChunkListener) {
    await this.begin('downloadSession');
    const session = this.requireReadyPod(id).sessions.find((recorded) => recorded.index === index);
    if (!session) {
      throw new Error(`No session ${index}`);
    }
    const count = Math.ceil(lengthOfRecording(session) / CHUNK_LENGTH);
    for (let chunk = 0; chunk < count; chunk++) {
      if (this.transferFault && chunk === count - 1) {
        if (this.transferFault === 'interrupted') {
          onChunk({ error: new Error('Device not connected') }, chunk, count);
        }
        if (this.transferFault === 'silent') {
          await new Promise(() => {});
        }
        return;
      }
      await wait((ANSWERS_PER_DOWNLOAD * this.delayMs) / count);
      // The pod may have been switched off meanwhile.
      this.requireReadyPod(id);
      const bytes = recordedBytes(session, chunk * CHUNK_LENGTH, CHUNK_LENGTH);
      onChunk(Object.assign(bytes, { error: null }), chunk, count);
    }
  }

  /** Every command takes a while, and fails without Bluetooth or if a test wants it to. */
  private async begin(command: keyof OrbaniApi) {
    this.onCommand(command);
    await wait(this.delayMs);
    if (!this.isBluetoothOn || this.failingCommands.has(command)) {
      throw new Error(`Device not connected: ${command}`);
    }
  }

  /** Throws if the pod can't be reached. */
  private requirePod(id: string) {
    const pod = this.pods.find((candidate) => candidate.isOn && candidate.id === id);
    if (!pod || !this.isBluetoothOn) {
      throw new Error(`Device not connected: ${id}`);
    }
    return pod;
  }

  /** Throws if the pod can't be reached, or can't hand over sessions yet. */
  private requireReadyPod(id: string) {
    const pod = this.requirePod(id);
    if (!pod.isInDownloadMode) {
      throw new Error(`Device not in download mode: ${id}`);
    }
    return pod;
  }

  /** Describes the pods in range, or only those with the given ids. */
  private byId<Value>(describe: (pod: SimulatedNewerPod) => Value, ids?: readonly string[]) {
    const inRange = this.pods.filter(({ id, isOn }) => isOn && (ids?.includes(id) ?? true));
    return Object.fromEntries(inRange.map((pod) => [pod.id, describe(pod)]));
  }
}
