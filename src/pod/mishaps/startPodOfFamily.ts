import { LAST_UPLOADED, UPLOADED_SESSIONS } from '@/core/api/endpoints';
import { orbaniApi } from '@/platform/memory/orbaniApi';
import { simulatedPods } from '@/platform/memory/podModule';
import type { OrbaniSession } from '@/platform/pod/orbaniApi';
import { earlierBrandPod, ownBrandPod } from '@/platform/pod/simulator/examplePods';
import { lengthOfRecording, newerPod } from '@/platform/pod/simulator/SimulatedNewerPods';
import type { Recording } from '@/platform/pod/simulator/SimulatedPods';
import { DeviceType } from '@/pod/PodRecord';
import { startPodStage } from '@/pod/podTestSetup';
import { player } from '../../../local-server/data/accounts';

export const POD_FAMILIES = ['own', 'earlier', 'newer'] as const;
type PodFamilyName = (typeof POD_FAMILIES)[number];

const MINUTE_MS = 60_000;
const WHOLE = { emptyAnswers: 0, size: 900 };
const RESTING = 3;
const RECORDING = 6;

/** What a classic pod writes in a second. */
const BYTES_PER_SECOND = 100;

/** Seconds; a newer pod's shorter recordings are no sessions. */
const SHORTEST_SESSION = 300;

const BLOCK = 1024;
const classicFileSize = ({ size }: Recording) => size + 64;
const newerFileSize = (session: OrbaniSession) => BLOCK * (2 + Math.ceil(lengthOfRecording(session) / BLOCK));

/** A player's empty pod of any family. It can be handled without knowing which family that is. */
export const startPodOfFamily = async (family: PodFamilyName) => {
  const isNewer = family === 'newer';
  const classic = family === 'earlier' ? earlierBrandPod(Date.now()) : ownBrandPod(Date.now());
  classic.recordings = [];
  const newer = newerPod({ sessions: [] });
  const stage = await startPodStage(classic);
  simulatedPods.pods = isNewer ? [] : [classic];
  orbaniApi.pods = isNewer ? [newer] : [];
  const uuid = isNewer ? 'ORB-731' : classic.uuid;
  stage.pods.register({
    uuid,
    userId: player.userId,
    bleAddress: '',
    localName: isNewer ? uuid : classic.localName,
    deviceType: isNewer ? DeviceType.K5 : classic.deviceType,
  });

  /** When each session began, in milliseconds. */
  const starts: number[] = [];
  /** What a classic pod held before it was emptied. */
  const former: Recording[] = [];
  let isRecording = false;
  /** The latest session as it will be once the pod has written it. */
  let finished: Partial<Recording> = {};

  const changeLatest = (changes: Partial<Recording>) =>
    Object.assign(classic.recordings.at(-1) ?? {}, changes);

  /** Call it before the pod answers: what it records grows with the time. */
  const grow = () => {
    if (isRecording) {
      const duration = Math.floor((Date.now() - (starts.at(-1) ?? 0)) / 1000);
      const size = duration * BYTES_PER_SECOND;
      changeLatest({ size, emptyAnswers: size > 0 ? 0 : Number.POSITIVE_INFINITY });
      newer.sessions = newer.sessions.map((session) =>
        session.index === starts.length ? { ...session, duration } : session,
      );
    }
  };

  const stopRecording = () => {
    grow();
    isRecording = false;
    classic.mode = RESTING;
  };

  const finishLatest = () => {
    if (isRecording) {
      stopRecording();
    }
    changeLatest(finished);
    finished = {};
  };

  /** Lets a minute pass before the start, and the given time since. */
  const begin = (minutes: number) => {
    finishLatest();
    const startedAt = 1000 * Math.ceil(Date.now() / 1000) + MINUTE_MS;
    jest.setSystemTime(startedAt + minutes * MINUTE_MS);
    starts.push(startedAt);
    classic.recordings.push({ ...WHOLE, sessionNumber: classic.recordings.length + 1, startedAt });
    const session = { index: starts.length, createTime: startedAt / 1000, duration: SHORTEST_SESSION };
    newer.sessions = [...newer.sessions, session];
  };

  const sizes = () =>
    isNewer
      ? newer.sessions.map((session) => [session.createTime * 1000, newerFileSize(session)] as const)
      : [...former, ...classic.recordings].map(
          (recording) => [recording.startedAt, classicFileSize(recording)] as const,
        );

  return {
    stage,
    uuid,
    isNewer,
    isOwn: family === 'own',
    /** Where the server tells what it has from the pod. */
    uploadsPath: isNewer ? UPLOADED_SESSIONS({ uuid }) : LAST_UPLOADED({ mpuId: uuid }),
    /** The player runs for twenty minutes. */
    record: () => begin(20),
    /** The player runs, and does not stop. */
    startRecording: (minutesAgo: number) => {
      begin(minutesAgo);
      isRecording = true;
      classic.mode = RECORDING;
      grow();
    },
    grow,
    /** A classic pod goes on writing its latest session. */
    reopenLatest: (size: number) => {
      finished = { ...classic.recordings.at(-1) };
      changeLatest({ emptyAnswers: Number.POSITIVE_INFINITY, size });
    },
    finishLatest,
    empty: () => {
      former.push(...classic.recordings);
      classic.recordings = [];
    },
    /** The starts of the sessions that the pod can hand over, now or later. */
    held: () =>
      isNewer
        ? newer.sessions
            .filter(
              ({ index, duration }) =>
                duration >= SHORTEST_SESSION || (isRecording && index === starts.length),
            )
            .map(({ createTime }) => createTime * 1000)
        : classic.recordings
            .filter(({ size, startedAt }) => size > 0 || (isRecording && startedAt === starts.at(-1)))
            .map(({ startedAt }) => startedAt),
    isBeingRecorded: (start: number) => isRecording && start === starts.at(-1),
    /** How long each session's file is, by its start. */
    fileSizes: () => new Map(sizes()),
    numberOf: (start: number) =>
      classic.recordings.find(({ startedAt }) => startedAt === start)?.sessionNumber ?? 0,
    /** Counts the sessions from 1, over all resets. */
    positionOf: (start: number) => starts.indexOf(start) + 1,
    wake: () => {
      classic.isOn = true;
      newer.isOn = true;
      classic.faults.clear();
      orbaniApi.transferFault = null;
      orbaniApi.isBluetoothOn = true;
    },
    isInRange: () => orbaniApi.isBluetoothOn,
    leave: () => {
      classic.faults.add('outOfRange');
      orbaniApi.isBluetoothOn = false;
    },
    breakTransfers: (isSilent: boolean) => {
      classic.faults.add(isSilent ? 'silentRead' : 'interruptedRead');
      orbaniApi.transferFault = isSilent ? 'silent' : 'interrupted';
    },
  };
};

export type PodOfFamily = Awaited<ReturnType<typeof startPodOfFamily>>;
