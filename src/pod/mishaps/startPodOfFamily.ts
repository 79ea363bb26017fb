import { LAST_UPLOADED } from '@/core/api/endpoints';
import { UPLOADED_SESSIONS } from '@/core/api/serverClientPaths';
import { orbaniApi } from '@/platform/memory/orbaniApi';
import { simulatedPods } from '@/platform/memory/podModule';
import { earlierBrandPod, ownBrandPod } from '@/platform/pod/examplePods';
import { newerPod } from '@/platform/pod/SimulatedNewerPods';
import type { Recording } from '@/platform/pod/SimulatedPods';
import { DeviceType } from '@/pod/PodRecord';
import { startPodStage } from '@/pod/podTestSetup';
import { player } from '../../../local-server/data/accounts';

export const POD_FAMILIES = ['own', 'earlier', 'newer'] as const;
type PodFamilyName = (typeof POD_FAMILIES)[number];

const WHOLE = { emptyAnswers: 0, size: 900 };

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
  const changeLatest = (changes: Partial<Recording>) =>
    Object.assign(classic.recordings.at(-1) ?? {}, changes);

  return {
    stage,
    uuid,
    isNewer,
    /** Where the server tells what it has from the pod. */
    uploadsPath: isNewer ? UPLOADED_SESSIONS({ uuid }) : LAST_UPLOADED({ mpuId: uuid }),
    record: () => {
      const startedAt = 1000 * (Math.floor(Date.now() / 1000) + starts.length + 1);
      starts.push(startedAt);
      changeLatest(WHOLE);
      const sessionNumber = classic.recordings.length + 1;
      classic.recordings.push({ ...WHOLE, sessionNumber, startedAt });
      const session = { index: starts.length, createTime: startedAt / 1000, duration: 300 };
      newer.sessions = [...newer.sessions, session];
    },
    /** A classic pod goes on writing its latest session. */
    reopenLatest: (size: number) => changeLatest({ emptyAnswers: Number.POSITIVE_INFINITY, size }),
    finishLatest: () => changeLatest(WHOLE),
    empty: () => {
      classic.recordings = [];
    },
    /** The starts of the sessions that the pod can hand over, now or later. */
    held: () =>
      isNewer
        ? newer.sessions.map(({ createTime }) => createTime * 1000)
        : classic.recordings.filter(({ size }) => size > 0).map(({ startedAt }) => startedAt),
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
