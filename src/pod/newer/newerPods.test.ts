import { createAppStore } from '@/app/createAppStore';
import { logoutUser } from '@/auth/session/sessionEnd';
import { POD, SESSION_UPLOAD, UPLOADED_SESSIONS } from '@/core/api/endpoints';
import { EnvConfig } from '@/core/config/EnvConfig';
import { setApiBaseUrl } from '@/core/serverAddress/baseUrl';
import { sleep } from '@/core/time/waiting';
import { orbaniApi } from '@/platform/memory/orbaniApi';
import { simulatedPods } from '@/platform/memory/podModule';
import { rawFile } from '@/platform/memory/rawFile';
import { newerPod, type SimulatedNewerPod } from '@/platform/pod/simulator/SimulatedNewerPods';
import { PodMode } from '@/pod/PodMode';
import { DeviceType } from '@/pod/PodRecord';
import { cancelPairing, loadPod, searchAndPair } from '@/pod/pairing/pairing';
import { PairingErrors } from '@/pod/podActions';
import { type PodTest, startPodTest } from '@/pod/podTestSetup';
import { liveCoach, player } from '../../../local-server/data/accounts';
import { UNREACHABLE_SERVER } from '../../../scripts/jest/unreachableServer';
import { FILES_FOLDER } from './filesFolder';
import { getK5Sessions } from './sessionList';

const START = Date.UTC(2025, 9, 12, 18) / 1000;

/** Short sessions keep the tests fast. */
const sessions = [
  { index: 1, createTime: START, duration: 300 },
  // Too short to be offered.
  { index: 2, createTime: START + 3000, duration: 120 },
  { index: 3, createTime: START + 6000, duration: 421 },
  { index: 4, createTime: START + 9000, duration: 333 },
];

let podTest: PodTest;
let pod: SimulatedNewerPod;

beforeEach(async () => {
  jest.replaceProperty(EnvConfig, 'K5_DEBUG_ENABLED', true);
  podTest = await startPodTest();
  pod = newerPod({ sessions });
  orbaniApi.pods = [pod];
});

afterEach(async () => {
  orbaniApi.transferFault = null;
  orbaniApi.failingCommands.clear();
  await podTest.end();
  jest.restoreAllMocks();
});

const pair = () => podTest.runTimersUntil(podTest.store.dispatch(searchAndPair()));

const pairedPod = () => {
  const paired = podTest.podState().pairedPod;
  if (!paired) {
    throw new Error('No pod is paired');
  }
  return paired;
};

const list = () => podTest.runTimersUntil(podTest.store.dispatch(getK5Sessions(pairedPod())));

const sync = () => podTest.runTimersUntil(podTest.startSync());

/** The app does not wait until a pod is disconnected or switched off, so the test does. */
const waitForDisconnect = () => podTest.runTimersUntil(sleep(100));

const arrived = () => podTest.syncedSessions.all.map(({ sessionNumber }) => sessionNumber);

test('pairs the nearest free pod, lists its new sessions and uploads them', async () => {
  orbaniApi.pods = [pod, newerPod({ id: 'other', name: 'ORB-0009', rssi: -20 })];
  podTest.registeredPods.register({
    uuid: 'ORB-9',
    userId: 1,
    bleAddress: '',
    localName: 'ORB-9',
    deviceType: 4,
  });

  expect(await pair()).toBe(true);
  expect(podTest.podState()).toMatchObject({
    pairedPod: { uuid: 'ORB-731', localName: 'ORB-731', deviceId: pod.id, deviceType: DeviceType.K5 },
    pairingErrors: [{ uuid: 'ORB-9', reason: PairingErrors.AlreadyRegistered }],
    podMode: PodMode.Standby,
    batteryLevel: 82,
  });

  await list();
  expect(podTest.podState()).toMatchObject({
    isBusy: false,
    snapshots: [{ index: 4 }, { index: 3 }, { index: 1 }],
  });

  await sync();
  expect(podTest.podState()).toMatchObject({ syncedSuccessfully: true, progress: 100, isBusy: false });
  expect(podTest.podState().completedSessions).toHaveLength(3);
  expect(arrived()).toEqual([START, START + 6000, START + 9000]);
  expect(await rawFile.namesIn(FILES_FOLDER)).toEqual([]);
  await waitForDisconnect();
  expect(pod.isOn).toBe(false);
  const start = { logType: 'K5 Session Sync', message: 'Syncing 3 sessions' };
  expect(podTest.registeredPods.logs).toContainEqual(
    expect.objectContaining({ content: expect.objectContaining(start) }),
  );
});

test('a sign-out removes the recordings of earlier app versions, but keeps those that the server lacks', async () => {
  await pair();
  await list();
  await sync();
  const names = [`${START}_300.raw`, `${START + 3000}_120.raw`, 'temp.dat'];
  for (const name of names) {
    await rawFile.create(`${FILES_FOLDER}/${name}`, new Uint8Array(1));
  }
  await podTest.runTimersUntil(podTest.store.dispatch(logoutUser()));
  expect(await rawFile.namesIn(FILES_FOLDER)).toEqual(names.slice(1));
});

test('the search ends when the server is out of reach, and no pod is reported as taken', async () => {
  orbaniApi.pods = [pod, newerPod({ id: 'other', name: 'ORB-0009', rssi: -90 })];
  setApiBaseUrl(UNREACHABLE_SERVER);

  expect(await pair()).toBe(false);
  expect(podTest.podState().pairingErrors).toEqual([{ uuid: 'ORB-731', reason: PairingErrors.ScanFailed }]);
});

test('a pod is paired although the answer to its registration got lost, and no other pod is registered', async () => {
  orbaniApi.pods = [pod, newerPod({ id: 'other', name: 'ORB-0009', rssi: -90 })];
  podTest.server.answerNext(POD, 'lost');
  expect(await pair()).toBe(true);
  expect(podTest.registeredPods.all.map(({ uuid }) => uuid)).toEqual(['ORB-731']);
  expect(podTest.podState().pairedPod?.uuid).toBe('ORB-731');
});

test.each([
  { status: 403, paired: 'ORB-9' },
  { status: 500, paired: 'ORB-9' },
  { status: 401, paired: undefined },
])(
  'a pod that the server refuses with $status is not reported as taken; paired instead: $paired',
  async ({ status, paired }) => {
    simulatedPods.pods = [];
    orbaniApi.pods = [pod, newerPod({ id: 'other', name: 'ORB-0009', rssi: -90 })];
    podTest.server.answerNext(POD, status);

    expect(await pair()).toBe(paired !== undefined);
    expect(podTest.podState().pairedPod?.uuid).toBe(paired);
    expect(podTest.podState().pairingErrors).toEqual([{ uuid: 'ORB-731', reason: PairingErrors.ScanFailed }]);
  },
);

test.each([
  {
    about: 'the server keeps no pod',
    refuse: () => jest.spyOn(podTest.registeredPods, 'register').mockReturnValue(true),
  },
  { about: 'the server refuses the user', refuse: () => podTest.server.answerNext(POD, 403) },
])('when $about, no pod is paired, and none is reported as taken', async ({ refuse }) => {
  simulatedPods.pods = [];
  refuse();
  expect(await pair()).toBe(false);
  expect(podTest.podState()).toMatchObject({
    pairedPod: null,
    podPairedSuccessfully: false,
    pairingErrors: [{ uuid: 'ORB-731', reason: PairingErrors.ScanFailed }],
  });
});

test('a pod that was registered when the user cancelled is unregistered again', async () => {
  const pairing = pair();
  while (podTest.registeredPods.all.length === 0) {
    await podTest.runTimersUntil(sleep(1));
  }
  podTest.store.dispatch(cancelPairing());
  const searchForClassicPods = jest.fn();
  simulatedPods.onCommand = searchForClassicPods;

  expect(await pairing).toBe(false);
  expect(podTest.registeredPods.all).toEqual([]);
  expect(podTest.podState()).toMatchObject({ pairedPod: null, isBusy: false });
  expect(searchForClassicPods).not.toHaveBeenCalled();
});

test('sessions whose transfer breaks off stay on the pod for the next sync', async () => {
  await pair();
  await list();

  orbaniApi.transferFault = 'lastChunkMissing';
  await sync();
  expect(podTest.podState()).toMatchObject({ syncedSuccessfully: false, completedSessions: null });

  orbaniApi.transferFault = 'silent';
  await sync();
  expect(podTest.podState()).toMatchObject({ syncedSuccessfully: false, isBusy: false });

  orbaniApi.transferFault = null;
  orbaniApi.failingCommands.add('getSessions');
  await sync();
  await waitForDisconnect();
  expect(pod.isInDownloadMode).toBe(false);
  expect(podTest.podState()).toMatchObject({ syncedSuccessfully: false, completedSessions: null });
  expect(pod.isOn).toBe(true);
  expect(arrived()).toEqual([]);

  orbaniApi.failingCommands.clear();
  await sync();
  expect(podTest.podState().syncedSuccessfully).toBe(true);
  expect(arrived()).toHaveLength(3);
});

test.each([1, 3])(
  'sessions that the server did not accept stay on the pod, for other phones too: %i of 3',
  async (refused) => {
    await pair();
    await list();
    const answer = { status: 500, type: 'application/json', body: '{"sessionId":77}' };
    podTest.syncedSessions.faults.push(
      ...Array.from({ length: refused }, () => ({ isStored: false, answer })),
    );

    await sync();
    expect(podTest.podState().syncedSuccessfully).toBe(false);
    expect(arrived()).toHaveLength(3 - refused);

    await waitForDisconnect();
    expect(pod.isOn).toBe(true);
    expect(podTest.podState().snapshots).toHaveLength(refused);

    podTest.store = createAppStore();
    await podTest.runTimersUntil(podTest.store.dispatch(loadPod()));
    await list();
    expect(podTest.podState().snapshots).toHaveLength(refused);
  },
);

test('a sync ends at its first upload if the server stops answering', async () => {
  await pair();
  await list();
  podTest.syncedSessions.onArrival = () => setApiBaseUrl(UNREACHABLE_SERVER);
  podTest.syncedSessions.faults.push({ isStored: false });

  await sync();
  expect(podTest.podState()).toMatchObject({ syncedSuccessfully: false, isBusy: false });
  expect(podTest.server.requestsTo(SESSION_UPLOAD)).toHaveLength(1);
  expect(pod.isOn).toBe(true);
});

test('the app ends download mode after each list, and believes that a pod is empty after two empty ones', async () => {
  await pair();
  await list();
  await waitForDisconnect();
  expect(pod.isInDownloadMode).toBe(false);
  pod.sessions = [];
  await list();
  expect(podTest.podState().snapshots).toHaveLength(3);
  await list();
  expect(podTest.podState().snapshots).toEqual([]);
});

test('all sessions of a new pod are offered when the server has no list for it, but none when the server fails', async () => {
  await pair();
  const answer = (fields: object) =>
    podTest.server.editAnswers(UPLOADED_SESSIONS({ uuid: 'ORB-731' }), () => fields);
  answer({ message: 'server.error.unavailable' });
  await list();
  expect(podTest.podState().snapshots).toBeNull();
  answer({ sessionTimes: null });
  await list();
  expect(podTest.podState().snapshots).toHaveLength(3);
});

test('a pod that switches itself off without answering does not delay the end of its sync', async () => {
  await pair();
  jest.spyOn(orbaniApi, 'turnOffDevices').mockReturnValue(new Promise<never>(() => {}));
  const began = Date.now();
  await sync();
  expect(Date.now() - began).toBeLessThan(15_000);
  expect(podTest.podState().syncedSuccessfully).toBe(true);
});

test('the server gets no firmware version that the pod has not reported', async () => {
  await pair();
  orbaniApi.failingCommands.add('getDeviceDetail');
  await sync();
  expect(podTest.podState()).toMatchObject({
    syncedSuccessfully: true,
    pairedPod: { installedFirmwareVersion: '' },
  });
  orbaniApi.failingCommands.clear();
  pod.isOn = true;
  await sync();
  // The text consists of the model, "Orbani K5", and the version, "3.12".
  expect(podTest.podState().pairedPod?.installedFirmwareVersion).toBe('Orbani K53.12');
});

test('a session that the pod lists twice is sent once', async () => {
  await pair();
  const listing = jest
    .spyOn(orbaniApi, 'alterList')
    .mockImplementation((entries) => [...entries, ...entries]);
  await sync();
  expect(podTest.syncedSessions.all.map(({ uploadCount }) => uploadCount)).toEqual([1, 1, 1]);
  listing.mockRestore();
});

test('a list without lengths hides no session, and does not prove that the newest one is finished', async () => {
  await pair();
  const listing = jest.spyOn(orbaniApi, 'alterList');
  const removeLengthsFromSecondList = () =>
    listing
      .mockImplementationOnce((entries) => entries)
      .mockImplementationOnce((entries) => entries.map((entry) => Object.assign({}, entry, { duration: 0 })));
  removeLengthsFromSecondList();
  await list();
  expect(podTest.podState().snapshots).toHaveLength(3);
  removeLengthsFromSecondList();
  await sync();
  expect(podTest.podState().snapshots).toMatchObject([{ index: 4 }]);
});

test('no session is sent twice when the server lists new sessions a minute late', async () => {
  await pair();
  podTest.syncedSessions.lagMs = 60_000;
  await sync();
  expect(podTest.podState()).toMatchObject({ syncedSuccessfully: true, snapshots: [] });
  await waitForDisconnect();
  expect(pod.isOn).toBe(false);
});

test.each(['getSessions', 'readDeviceData'] as const)(
  'a pod that stops answering at %s is asked only once',
  async (command) => {
    await pair();
    jest.spyOn(orbaniApi, command).mockReturnValue(new Promise<never>(() => {}));
    for (const work of [list, sync]) {
      const began = Date.now();
      await work();
      expect(Date.now() - began).toBeLessThan(150_000);
      expect(podTest.podState().isBusy).toBe(false);
    }
  },
);

test('a session that the pod records during the sync is uploaded too', async () => {
  await pair();
  await list();
  podTest.syncedSessions.onArrival = () => {
    pod.sessions = [...sessions, { index: 5, createTime: START + 12_000, duration: 300 }];
  };
  await sync();
  expect(arrived()).toHaveLength(4);
  expect(podTest.podState()).toMatchObject({ syncedSuccessfully: true });
  expect(podTest.podState().completedSessions).toHaveLength(4);
});

/** Lets the pod's newest session grow as time passes. */
const keepRecording = () => {
  const createTime = Math.floor(Date.now() / 1000) - 1800;
  orbaniApi.onCommand = () => {
    const duration = Math.floor(Date.now() / 1000) - createTime;
    pod.sessions = [{ index: 5, createTime, duration }, ...sessions];
  };
};

test('a session that the pod still records is not sent in part, and the pod stays on', async () => {
  await pair();
  keepRecording();
  await sync();
  expect(arrived()).toHaveLength(3);
  expect(podTest.podState()).toMatchObject({ syncedSuccessfully: true, snapshots: [{ index: 5 }] });
  await waitForDisconnect();
  expect(pod.isOn).toBe(true);

  orbaniApi.onCommand = () => {};
  await sync();
  expect(arrived()).toHaveLength(4);
  await waitForDisconnect();
  expect(pod.isOn).toBe(false);
});

test('a session that the pod begins during the sync is not sent in part, even if the latest list is empty', async () => {
  await pair();
  podTest.syncedSessions.onArrival = () => {
    if (arrived().length === 2) {
      keepRecording();
      jest
        .spyOn(orbaniApi, 'alterList')
        .mockImplementationOnce((entries) => entries)
        .mockImplementationOnce(() => []);
    }
  };
  await sync();
  orbaniApi.onCommand = () => {};
  expect(arrived()).toHaveLength(3);
  expect(podTest.podState().snapshots).toMatchObject([{ index: 5 }]);
});

test('a session that has grown since it was sent is sent again as a whole', async () => {
  await pair();
  await sync();
  pod.isOn = true;
  pod.sessions = sessions.map((session) => (session.index === 4 ? { ...session, duration: 900 } : session));
  await list();
  expect(podTest.podState().snapshots).toMatchObject([{ index: 4 }]);
  for (let attempt = 0; attempt < 2; attempt++) {
    pod.isOn = true;
    await sync();
    expect(podTest.syncedSessions.all.map(({ uploadCount }) => uploadCount)).toEqual([1, 1, 2]);
  }
});

test('after a sync whose last question to the server failed, the pod does not count as empty', async () => {
  await pair();
  await list();
  podTest.syncedSessions.onArrival = () => {
    if (arrived().length === 2) {
      podTest.server.answerNext(UPLOADED_SESSIONS({ uuid: 'ORB-731' }), 500);
    }
  };
  await sync();
  expect(podTest.podState()).toMatchObject({ syncedSuccessfully: true, snapshots: null });
  expect(pod.isOn).toBe(true);
});

test('a sync ends when the user who started it signs out', async () => {
  await pair();
  await list();
  podTest.syncedSessions.onArrival = () => {
    if (arrived().length === 1) {
      podTest.signOut();
      podTest.signIn(liveCoach);
    }
  };
  await sync();

  // The second upload was already on its way at the sign-out.
  expect(podTest.syncedSessions.all.map(({ userId }) => userId)).toEqual([player.userId, player.userId]);
});
