import * as v from 'valibot';
import { RequestFailure } from '@/core/api/answers/RequestFailure';
import { parseData } from '@/core/data/parseData';
import { maybe, numeric } from '@/core/data/schemas';
import { logError } from '@/core/log';
import { currentSession, hasEnded } from '@/core/session/session';
import { appStore } from '@/core/store/appStore';
import { sleep } from '@/core/time/waiting';
import { isAndroid } from '@/platform/device/os';
import { hasPodModule, openPodModule, type PodCommands, type PodModule } from '@/platform/pod/podModule';
import { BLUETOOTH_ON, LOCATION_GPS_ON, LOCATION_PERMISSION_ON } from '@/pod/bluetooth/bleStatusSlice';
import { requestBluetoothPermissions } from '@/pod/bluetooth/bluetoothPermissions';
import { logDiagnostic } from './logDiagnostic';
import { messageOf } from './messageOf';
import { startFlashReport } from './startFlashReport';
import { MAX_SILENCE_MS, withSilenceTimeout } from './withSilenceTimeout';

type LocalName = string | null;

/** The answer of a combined reading, without the values that the pod left out. */
const PodFullState = v.object({
  podState: maybe(numeric),
  batteryLevel: maybe(numeric),
  firmwareVersion: maybe(v.string()),
  activeFolder: maybe(numeric),
});
export type PodFullState = v.InferOutput<typeof PodFullState>;

export interface SessionRequest {
  sessionNumber: number;
  estimatedNumMessages: number;
  /** Whether the pod can report its battery level, which is then added to the diagnostic lines. */
  reportsBattery: boolean;
  onProgress: (percent: number) => void;
}

/** The pod needs a moment after a long transfer. */
const PAUSE_MS = 250;

/** After a sign-out the app gives up on a silent pod sooner, so that the next user need not wait two minutes. */
const MAX_SILENCE_AFTER_SESSION_MS = 10_000;

/** This battery level only goes into the diagnostic lines, so a longer wait is not worth it. */
const MAX_SILENCE_OF_REPORT_MS = 10_000;

/** A pod restarts after an update, and answers nothing meanwhile. */
const RESTART_MS = 6500;

/** The highest number of sessions that a pod lists at once. */
export const MAX_SNAPSHOTS = 249;

const parseAnswer = <const Schema extends v.GenericSchema>(schema: Schema, answer: unknown) => {
  const checked = parseData(schema, answer);
  if (checked === undefined) {
    throw new Error('The pod gave an answer that makes no sense');
  }
  return checked;
};

const logLine = (line: string) => appStore.dispatch(logDiagnostic(line));

const batteryFailureText = (error: unknown) => `Requesting battery failed. ${messageOf(error)}`;

/** Rejects as soon as the signal is aborted, instead of waiting for work that nobody needs any longer. */
const unlessAborted = <Result>(signal: AbortSignal, work: Promise<Result>) =>
  new Promise<Result>((resolve, reject) => {
    const giveUp = () => reject(new RequestFailure('cancelled'));
    signal.addEventListener('abort', giveUp);
    work.then(resolve, reject).finally(() => signal.removeEventListener('abort', giveUp));
  });

/**
 * Returns the module's commands, or throws once the user's session or the command's turn has ended. Call it again
 * before each command.
 */
type Commands = () => PodCommands;

/**
 * All commands to classic pods go through this class, one at a time. A running command can't be stopped: even after
 * a sign-out the next one waits until it has ended or has made no progress for too long. Only a firmware update is
 * never given up, since a disturbed pod may not start again.
 */
class PodManager {
  private module: PodModule | null = null;
  /** Aborted at a sign-out, by `resetBleModule`. */
  private closing = new AbortController();
  /** Resolves when all commands so far have ended. The next one waits for this, and then takes its turn. */
  private lastTurn: Promise<unknown> = Promise.resolve();
  /** Gives the next command its turn although the module may still be busy with a search. */
  private endSearch: () => void = () => {};
  /** Resets the lights of the pod that shows a running transfer; null when none does. */
  private endTransferLights: (() => Promise<unknown>) | null = null;
  private stopAdapterEvents: () => void = () => {};

  /** Called when the app starts and when a user's session starts. Does nothing while the module is open. */
  readonly initBleModule = () => {
    if (this.module || !hasPodModule()) {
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

  /**
   * Called at every sign-out. Running work fails, except an update, and no new command reaches a pod until
   * `initBleModule` is called again. Resolves when no pod shows a running transfer any more.
   */
  readonly resetBleModule = async () => {
    this.removeAdapterListeners();
    this.stopDeviceScan();
    this.module = null;
    this.closing.abort();
    if (this.endTransferLights) {
      const lightsEnd = this.lastTurn.then(() => withSilenceTimeout(async () => this.endTransferLights?.()));
      this.lastTurn = lightsEnd.catch(logError).then(() => {
        this.endTransferLights = null;
      });
      await this.lastTurn;
    }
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

  /** Only Android's module can read a pod's whole state with one command. */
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

  /** Ends a search. Its caller need not wait, even if the module takes a moment to stop. */
  readonly stopDeviceScan = async () => {
    this.endSearch();
    if (appStore.getState().flash.progress === null) {
      await this.module?.commands.stopScan().catch(logError);
    }
  };

  /** Resolves to the found pod's record as JSON. `stopDeviceScan` ends the search early. */
  readonly searchAndPair = (userId: number, token: string, appVersion: string, podUrl: string) => {
    const commands = this.commandsOfSession();
    let isCancelled = false;
    const cancelled = new Promise<void>((resolve) => {
      this.endSearch = () => {
        isCancelled = true;
        resolve();
      };
    });
    const before = this.lastTurn;
    const search = before.then(async () => {
      if (isCancelled) {
        throw new RequestFailure('cancelled');
      }
      return parseAnswer(v.string(), await commands().searchAndPair(userId, token, appVersion, podUrl));
    });
    this.lastTurn = before.then(() => Promise.race([search.catch(() => {}), cancelled]));
    return search;
  };

  /** Resolves to the pod's entries as they are, or to null if its answer was not a list. */
  readonly getSnapshots = async (
    uuid: string,
    localName: LocalName,
    start: number,
  ): Promise<readonly unknown[] | null> => {
    const answer = await this.run((commands) =>
      commands().getSnapshots(uuid, localName, start, MAX_SNAPSHOTS),
    );
    return Array.isArray(answer) ? answer : null;
  };

  /** Reads one session into a file and resolves to its path. */
  readonly getSession = async (
    uuid: string,
    localName: LocalName,
    { sessionNumber, estimatedNumMessages, reportsBattery, onProgress }: SessionRequest,
  ) => {
    const reportBattery = async (commands: Commands) => {
      logLine('Requesting battery level.');
      if (reportsBattery) {
        const reading = commands().getBatteryLevel(uuid, localName);
        logLine(await reading.then((level) => `Battery level: ${level}`, batteryFailureText));
      }
    };
    const path = await this.transfer(onProgress, async (commands) => {
      try {
        if (reportsBattery) {
          await commands().getBatteryLevel(uuid, localName);
        }
        return parseAnswer(
          v.string(),
          await commands().getSession(uuid, localName, sessionNumber, estimatedNumMessages),
        );
      } catch (error) {
        logLine(`Error syncing session: ${messageOf(error)}`);
        await reportBattery(commands);
        throw error;
      }
    });
    logLine('Got session off pod.');
    // The caller does not wait for this report, only the next command does.
    this.run(async (commands) => {
      await sleep(PAUSE_MS);
      await withSilenceTimeout(() => reportBattery(commands), MAX_SILENCE_OF_REPORT_MS);
    }).catch(logError);
    return path;
  };

  /** Resolves when the pod has restarted. Neither a long silence nor a sign-out ends the update early. */
  readonly updateFirmware = (
    uuid: string,
    localName: LocalName,
    filePath: string,
    onProgress: (percent: number) => void,
  ) => {
    const commands = this.commandsOfSession();
    const flash = this.lastTurn.then(async () => {
      const { updateFirmware } = commands();
      const { reportProgress, reportWritten, end } = startFlashReport();
      const stopListening = this.listenToProgress(onProgress, reportProgress);
      try {
        await updateFirmware(uuid, localName, filePath);
        this.endTransferLights = null;
        reportWritten();
        await sleep(RESTART_MS);
      } finally {
        stopListening();
        end();
      }
    });
    this.lastTurn = flash.catch(() => {});
    return flash;
  };

  readonly getPodFullState = async (uuid: string, localName: LocalName, light: boolean) =>
    parseAnswer(
      PodFullState,
      await this.run((commands) => commands().getPodFullState(uuid, localName, light)),
    );

  readonly getFirmwareVersion = async (uuid: string, localName: LocalName) =>
    parseAnswer(v.string(), await this.run((commands) => commands().getFirmwareVersion(uuid, localName)));

  readonly getBatteryLevel = async (uuid: string, localName: LocalName) =>
    parseAnswer(numeric, await this.run((commands) => commands().getBatteryLevel(uuid, localName)));

  readonly getPodMode = async (uuid: string, localName: LocalName) =>
    parseAnswer(numeric, await this.run((commands) => commands().getPodState(uuid, localName)));

  readonly getActiveFolderNumber = async (uuid: string, localName: LocalName) =>
    parseAnswer(numeric, await this.run((commands) => commands().getActiveFolderNumber(uuid, localName)));

  /** `sequence` lets the pod's lights run in sequence, as they do during a transfer. */
  readonly setLEDState = (uuid: string, localName: LocalName, light: boolean, sequence: boolean) =>
    this.run(async (commands) => {
      const { setLedState } = commands();
      if (sequence) {
        this.endTransferLights = () => setLedState(uuid, localName, true, false);
      }
      await setLedState(uuid, localName, light, sequence);
      if (!sequence) {
        this.endTransferLights = null;
      }
    });

  readonly resetPod = (uuid: string, localName: LocalName) =>
    this.run((commands) => commands().resetPod(uuid, localName));

  readonly clearPod = (uuid: string, localName: LocalName) =>
    this.run((commands) => commands().clearPod(uuid, localName));

  readonly formatPod = (uuid: string, localName: LocalName) =>
    this.run((commands) => commands().formatPod(uuid, localName));

  readonly setFlightMode = (uuid: string, localName: LocalName) =>
    this.run((commands) => commands().setFlightMode(uuid, localName));

  readonly setShippingMode = (uuid: string, localName: LocalName) =>
    this.run((commands) => commands().setShippingMode(uuid, localName));

  readonly turnOffPod = (uuid: string, localName: LocalName) =>
    this.run((commands) => commands().turnOffPod(uuid, localName));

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

  /** Commands that belong to one user's session must not reach a pod in the next session. */
  private commandsOfSession(): Commands {
    const { signal } = this.closing;
    const session = currentSession();
    return () => {
      if (signal.aborted || hasEnded(session)) {
        throw new RequestFailure('cancelled');
      }
      return this.commands();
    };
  }

  /** Runs a command when the pod is free. `atEnd` also runs when the pod stops answering. */
  private run<Result>(
    work: (commands: Commands, resetTimeout: () => void) => Promise<Result>,
    atEnd: () => void = () => {},
  ): Promise<Result> {
    const commands = this.commandsOfSession();
    let isOver = false;
    const commandsOfTurn = () => {
      // Work that was given up as silent may still continue later, when the next command has its turn.
      if (isOver) {
        throw new RequestFailure('cancelled');
      }
      return commands();
    };
    const { signal } = this.closing;
    const maxSilenceMs = () => (signal.aborted ? MAX_SILENCE_AFTER_SESSION_MS : MAX_SILENCE_MS);
    const turn = this.lastTurn
      .then(() =>
        withSilenceTimeout(async (resetTimeout) => {
          // From a sign-out on, the shorter limit counts.
          signal.addEventListener('abort', resetTimeout);
          return work(commandsOfTurn, resetTimeout).finally(() =>
            signal.removeEventListener('abort', resetTimeout),
          );
        }, maxSilenceMs),
      )
      .finally(() => {
        isOver = true;
        atEnd();
      });
    this.lastTurn = turn.catch(() => {});
    return unlessAborted(signal, turn);
  }

  private listenToProgress(onProgress: (percent: number) => void, onAdvance: (percent: number) => void) {
    let furthest = 0;
    const stopListening = this.module?.listen('ProgressEvent', (value) => {
      const percent = parseData(numeric, value) ?? 0;
      // Repeated reports of the same progress don't count as a sign of life.
      if (percent > furthest) {
        furthest = percent;
        onAdvance(percent);
      }
      onProgress(percent);
    });
    return stopListening ?? (() => {});
  }

  private transfer<Result>(
    onProgress: (percent: number) => void,
    work: (commands: Commands) => Promise<Result>,
  ) {
    let stopListening = () => {};
    return this.run(
      (commands, resetTimeout) => {
        stopListening = this.listenToProgress(onProgress, resetTimeout);
        return work(commands);
      },
      () => stopListening(),
    );
  }
}

export const BleManager = new PodManager();
