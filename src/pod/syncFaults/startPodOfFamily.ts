import { LAST_UPLOADED, UPLOADED_SESSIONS } from '@/core/api/endpoints';
import { MILLIS_IN_DAY } from '@/core/time/time';
import { orbaniApi } from '@/platform/memory/orbaniApi';
import { simulatedPods } from '@/platform/memory/podModule';
import type { OrbaniSession } from '@/platform/pod/orbaniApi';
import { podTimeToMs } from '@/platform/pod/podTime';
import { earlierBrandPod, ownBrandPod } from '@/platform/pod/simulator/examplePods';
import {
  lengthOfRecording,
  newerPod,
  type SimulatedNewerPod,
} from '@/platform/pod/simulator/SimulatedNewerPods';
import {
  RawPodMode,
  type SimulatedPod,
  type SimulatedRecording,
} from '@/platform/pod/simulator/SimulatedPods';
import { DeviceType } from '@/pod/PodRecord';
import { startPodTest } from '@/pod/podTestSetup';
import { player } from '../../../local-server/data/accounts';

export const POD_FAMILIES = ['own', 'earlier', 'newer'] as const;
type PodFamilyName = (typeof POD_FAMILIES)[number];

const MINUTE_MS = 60_000;

/** A recording that the pod has finished writing. */
const FINISHED = { emptyAnswers: 0, size: 900 };

/** The size of a classic pod's recordings. */
const BYTES_PER_SECOND = 100;

/** Tenths of a second between the starts of two sessions while a pod's clock is not set. */
const UNSET_CLOCK_STEP = 3;

/** In seconds. Shorter recordings of a newer pod do not count as sessions. */
const MIN_SESSION_DURATION = 300;

const BLOCK_SIZE = 1024;
/** The size of the header of a classic pod's file. */
const HEADER_SIZE = 64;

/** When a newer pod's session began, in milliseconds. */
const startOf = ({ createTime }: OrbaniSession) => createTime * 1000;

const classicFileSize = ({ size }: SimulatedRecording) => HEADER_SIZE + size;

/** The session's bytes lie between two records, which have a block each. */
const newerFileSize = (session: OrbaniSession) =>
  BLOCK_SIZE * (2 + Math.ceil(lengthOfRecording(session) / BLOCK_SIZE));

/**
 * Starts a classic and a newer pod. Both record the same sessions, so that the code below need not ask for the family
 * at each step, but only the pod of the given family is paired and in reach.
 */
const startPods = async (family: PodFamilyName) => {
  const classic = family === 'earlier' ? earlierBrandPod(Date.now()) : ownBrandPod(Date.now());
  classic.recordings = [];
  const newer = newerPod({ sessions: [] });
  const podTest = await startPodTest(classic);
  const isNewer = family === 'newer';
  simulatedPods.pods = isNewer ? [] : [classic];
  orbaniApi.pods = isNewer ? [newer] : [];
  const uuid = isNewer ? 'ORB-731' : classic.uuid;
  podTest.registeredPods.register({
    uuid,
    userId: player.userId,
    bleAddress: '',
    localName: isNewer ? uuid : classic.localName,
    deviceType: isNewer ? DeviceType.K5 : classic.deviceType,
  });
  return { podTest, classic, newer, isNewer, uuid };
};

/** Brings both pods into the phone's reach, and out of it. */
const reachControls = (classic: SimulatedPod, newer: SimulatedNewerPod) => ({
  wake: () => {
    classic.isOn = true;
    newer.isOn = true;
    classic.faults.clear();
    orbaniApi.transferFault = null;
    orbaniApi.isBluetoothOn = true;
  },
  leave: () => {
    classic.faults.add('outOfRange');
    orbaniApi.isBluetoothOn = false;
  },
  /** Lets transfers stop in the middle: with an error (`interrupted`), or without one (`silent`). */
  breakTransfers: (fault: 'interrupted' | 'silent') => {
    classic.faults.add(`${fault}Read`);
    orbaniApi.transferFault = fault;
  },
});

/**
 * Starts an empty pod of any family, which the tests can use without knowing the family. Each round takes place on
 * its own day, since the app may remember the sessions of the previous round.
 */
export const startPodOfFamily = async (family: PodFamilyName, round: number) => {
  const { podTest, classic, newer, isNewer, uuid } = await startPods(family);
  const day = round % 1000;
  jest.setSystemTime(Date.now() + day * MILLIS_IN_DAY);

  /** When each session began by the pod's clock, in milliseconds. Includes those from before the pod was emptied. */
  const starts: number[] = [];
  /** All recordings of a classic pod, including those from before it was emptied. */
  const recordings: SimulatedRecording[] = [];
  let isClockSet = true;
  let isRecording = false;
  /** When the latest session really began, even if the pod's clock is not set. */
  let recordingSince = 0;
  /** What changes in the latest session once the pod has finished writing it. */
  let changesAtEnd: Partial<SimulatedRecording> = {};

  const isBeingRecorded = (start: number) => isRecording && start === starts.at(-1);

  const changeLatest = (changes: Partial<SimulatedRecording>) =>
    Object.assign(classic.recordings.at(-1) ?? {}, changes);

  /** Updates the length of the running recording. Call it before the pod answers. */
  const grow = () => {
    if (isRecording) {
      const duration = Math.floor((Date.now() - recordingSince) / 1000);
      const size = duration * BYTES_PER_SECOND;
      changeLatest({ size, emptyAnswers: size > 0 ? 0 : Number.POSITIVE_INFINITY });
      newer.sessions = newer.sessions.map((session) =>
        session.index === starts.length ? { ...session, duration } : session,
      );
    }
  };

  const finishLatest = () => {
    if (isRecording) {
      grow();
      isRecording = false;
      classic.mode = RawPodMode.Standby;
    }
    changeLatest(changesAtEnd);
    changesAtEnd = {};
  };

  /** Begins a recording a minute from now, and lets the given minutes pass after that. */
  const begin = (minutes: number) => {
    finishLatest();
    recordingSince = 1000 * Math.ceil(Date.now() / 1000) + MINUTE_MS;
    jest.setSystemTime(recordingSince + minutes * MINUTE_MS);
    const startedAt = isClockSet
      ? recordingSince
      : podTimeToMs(UNSET_CLOCK_STEP * (1000 * day + starts.length + 1));
    starts.push(startedAt);
    const recording = { ...FINISHED, sessionNumber: classic.recordings.length + 1, startedAt };
    recordings.push(recording);
    classic.recordings = [...classic.recordings, recording];
    const session = { index: starts.length, createTime: startedAt / 1000, duration: MIN_SESSION_DURATION };
    newer.sessions = [...newer.sessions, session];
  };

  return {
    ...reachControls(classic, newer),
    podTest,
    uuid,
    isNewer,
    isOwnBrand: family === 'own',
    /** The path of the request for the sessions that the server has from the pod. */
    uploadsPath: isNewer ? UPLOADED_SESSIONS({ uuid }) : LAST_UPLOADED({ mpuId: uuid }),
    /** The player runs for twenty minutes. */
    record: () => begin(20),
    /** The player began to run some minutes ago, and does not stop. */
    startRecording: (minutesAgo: number) => {
      begin(minutesAgo);
      isRecording = true;
      classic.mode = RawPodMode.Active;
      grow();
    },
    grow,
    /** Lets a classic pod continue to write its latest session. */
    reopenLatest: (size: number) => {
      changesAtEnd = { ...classic.recordings.at(-1) };
      changeLatest({ emptyAnswers: Number.POSITIVE_INFINITY, size });
    },
    finishLatest,
    /**
     * Lets a classic pod's next recordings start at the pods' epoch, as if its clock was not set. A newer pod's
     * clock stays, since such recordings would not count as its sessions.
     */
    stopClock: () => {
      isClockSet = isNewer;
    },
    setClock: () => {
      isClockSet = true;
    },
    charge: () => {
      classic.mode = RawPodMode.Charging;
    },
    /** The pod empties itself as commanded, but switches off before it has answered. */
    emptyWithoutAnswer: () => Object.assign(classic, { recordings: [], isOn: false }),
    /** The start times of the sessions that the pod can send, now or later. */
    sessionStarts: () =>
      isNewer
        ? newer.sessions
            .filter(
              (session) => session.duration >= MIN_SESSION_DURATION || isBeingRecorded(startOf(session)),
            )
            .map(startOf)
        : classic.recordings
            .filter(({ size, startedAt }) => size > 0 || isBeingRecorded(startedAt))
            .map(({ startedAt }) => startedAt),
    isBeingRecorded,
    /** The size of each session's file, by the session's start. */
    fileSizes: () =>
      new Map<number, number>(
        isNewer
          ? newer.sessions.map((session) => [startOf(session), newerFileSize(session)])
          : recordings.map((recording) => [recording.startedAt, classicFileSize(recording)]),
      ),
    numberOf: (start: number) =>
      classic.recordings.find(({ startedAt }) => startedAt === start)?.sessionNumber ?? 0,
    /** The session's position among all recordings, counted from 1 and including those before a reset. */
    positionOf: (start: number) => starts.indexOf(start) + 1,
  };
};

export type PodOfFamily = Awaited<ReturnType<typeof startPodOfFamily>>;
