import { createAppStore } from '@/app/createAppStore';
import { simulatedPods } from '@/platform/memory/podModule';
import { loadPod, searchAndPair } from '@/pod/pairing/pairing';
import { type PodStage, startPodStage } from '@/pod/podTestSetup';
import { liveCoach, player } from '../../../local-server/data/accounts';
import type { UploadFault } from '../../../local-server/SyncedSessions';
import { getPodFullState } from './readPod';
import { syncData, syncProgressAt } from './sync';

let stage: PodStage;
let commands: string[];

beforeEach(async () => {
  stage = await startPodStage();
  await stage.pass(stage.store.dispatch(searchAndPair()));
  commands = [];
  simulatedPods.onCommand = (name) => commands.push(name);
});

afterEach(() => stage.end());

const startSync = (refetch = false) => {
  const { pairedPod, snapshots } = stage.podState();
  return stage.store.dispatch(syncData(pairedPod, snapshots, player.playerId, refetch));
};

const recorded = () => stage.pod.recordings.filter(({ emptyAnswers }) => emptyAnswers === 0);

/** Every session is on the server, whole, once, under the player who ran it. */
const expectAllSynced = () => {
  const expected = recorded().map(({ sessionNumber, startedAt, size }) =>
    expect.objectContaining({
      userId: player.userId,
      sessionNumber,
      startedAt,
      size: size + 64,
      received: 1,
    }),
  );
  expect(stage.sessions.all).toHaveLength(expected.length);
  expect(stage.sessions.all).toEqual(expect.arrayContaining(expected));
  expect(stage.podState()).toMatchObject({ syncedSuccessfully: true, progress: 100, isBusy: false });
};

test('brings every session to the server and tells the store as it goes', async () => {
  const progress: number[] = [];
  stage.store.subscribe(() => progress.push(stage.podState().progress));

  await stage.pass(startSync());

  expectAllSynced();
  expect(stage.podState().completedSessions).toEqual([1001, 1002, 1003]);
  expect(progress).toEqual([...progress].sort((a, b) => a - b));
  expect(commands.slice(-2)).toEqual(['resetPod', 'setLedState']);
  // The one that the pod called empty five times is not asked for again.
  expect(stage.sessions.lastNumberOf(stage.pod.uuid)).toBe(10);
  const ticked = Object.values(stage.store.getState().calendar.sessionDays).filter((day) => day.isSyncing);
  expect(ticked).toEqual([]);
});

const page = { status: 200, type: 'text/html', body: '<!DOCTYPE html><title>Free Wi-Fi</title>' };
const json = (status: number, body: string) => ({ status, type: 'application/json', body });

const uploadFaults: Record<string, UploadFault> = {
  'the connection breaks before the file has arrived': { isStored: false },
  'the connection breaks before the answer has arrived': { isStored: true },
  'the token no longer counts': { isStored: false, answer: json(401, '{"message":"x"}') },
  'the server fails': { isStored: false, answer: json(500, '{"sessionId":77}') },
  'the server cannot read the file': { isStored: false, answer: json(400, '{"message":"x"}') },
  'a hotspot answers': { isStored: false, answer: page },
  'nothing is answered': { isStored: false, answer: json(200, '') },
  'nonsense is answered': { isStored: false, answer: json(200, 'OK') },
  'no session is named': { isStored: false, answer: json(200, '{}') },
};

describe.each(Object.entries(uploadFaults))('when %s', (_about, fault) => {
  test.each([0, 1, 2])('at upload %i, the next attempt brings the rest', async (position) => {
    stage.sessions.faults.push(...Array(position).fill(null), fault);

    await stage.pass(startSync());
    expect(stage.podState()).toMatchObject({
      syncedSuccessfully: false,
      completedSessions: null,
      isBusy: false,
    });
    expect(commands).not.toContain('resetPod');

    await stage.pass(startSync(true));
    expectAllSynced();
  });
});

test('a file that the server cannot read does not hold up the others', async () => {
  stage.sessions.faults.push({ isStored: false, answer: json(400, '') });
  await stage.pass(startSync());
  expect(stage.sessions.all).toHaveLength(2);
  expect(stage.podState().syncedSuccessfully).toBe(false);
});

test('an answer without a session counts when the server has the session', async () => {
  stage.sessions.faults.push(null, { isStored: true, answer: json(200, '') });
  await stage.pass(startSync());
  expectAllSynced();
});

test.each(['interruptedRead', 'silentRead', 'outOfRange'] as const)(
  '%s ends as a failed sync',
  async (fault) => {
    stage.pod.faults.add(fault);
    await stage.pass(startSync());
    expect(stage.podState()).toMatchObject({ syncedSuccessfully: false, isBusy: false });

    stage.pod.faults.clear();
    await stage.pass(startSync(true));
    expectAllSynced();
  },
);

test('a session that the pod calls empty four times is read after all', async () => {
  for (const recording of stage.pod.recordings) {
    recording.emptyAnswers = 4;
  }
  await stage.pass(startSync());
  expect(stage.sessions.all).toHaveLength(4);
});

/** What cuts the sync calls this at the named step, once some sessions have gone through. */
const atStep = (step: string, cut: () => void) => {
  let isCut = false;
  const reach = (name: string) => {
    if (name === step && !isCut && stage.sessions.all.length > 0) {
      isCut = true;
      cut();
    }
  };
  simulatedPods.onCommand = reach;
  stage.sessions.onArrival = () => reach('upload');
  return () => isCut;
};

describe.each(['getSession', 'getBatteryLevel', 'upload', 'resetPod', 'setLedState'])('cut at %s', (step) => {
  const startAnewAndSync = async () => {
    stage.store = createAppStore();
    await stage.pass(stage.store.dispatch(loadPod()));
    await stage.pass(stage.store.dispatch(getPodFullState(stage.podState().pairedPod)));
    await stage.pass(startSync());
  };

  test('by another user, nothing goes out under his name, and the owner gets the rest', async () => {
    const wasCut = atStep(step, () => {
      stage.signOut();
      stage.signIn(liveCoach);
    });
    await stage.pass(startSync());
    expect(wasCut()).toBe(true);
    expect(stage.server.received.filter(({ token }) => token?.startsWith(`${liveCoach.userId}:`))).toEqual(
      [],
    );

    stage.signOut();
    stage.signIn();
    await startAnewAndSync();
    expectAllSynced();
  });

  test('by a restart of the app, the rest comes afterwards', async () => {
    const wasCut = atStep(step, stage.signOut);
    await stage.pass(startSync());
    expect(wasCut()).toBe(true);

    stage.signIn();
    await startAnewAndSync();
    expectAllSynced();
  });
});

test('progress weighs the sessions by what they hold, and leaves 100 to the last answer', () => {
  const snapshots = [100, 300].map((estimatedNumMessages, index) => ({
    sessionNumber: index,
    estimatedNumMessages,
    snapshotBuffer: '',
    startTime: 0,
  }));
  expect(syncProgressAt(snapshots, 1, 50)).toBe(63);
  expect(syncProgressAt(snapshots, 1, 100)).toBe(99);
  expect(syncProgressAt([], 0, 100)).toBe(0);
});
