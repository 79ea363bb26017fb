import { POD, UNPAIR_POD, UPDATE_FIRMWARE } from '@/core/api/endpoints';
import { sleep } from '@/core/time/waiting';
import { simulatedPods } from '@/platform/memory/podModule';
import { permissions } from '@/platform/memory/podPermissions';
import { answerDialog, shownDialog } from '@/platform/memory/systemDialog';
import { PairingErrors } from '@/pod/podActions';
import { type PodTest, startPodTest } from '@/pod/podTestSetup';
import { kioskUser, player } from '../../../local-server/data/accounts';
import { cancelPairing, loadPod, searchAndPair } from './pairing';
import { unpairPod } from './unpairPod';

let podTest: PodTest;

beforeEach(async () => {
  podTest = await startPodTest();
});

afterEach(() => podTest.end());

const pair = () => podTest.runTimersUntil(podTest.store.dispatch(searchAndPair()));

const requestsBy = (method: string, path: string) =>
  podTest.server.received.filter((request) => request.method === method && request.path === path);

test('pairing registers the pod for the user and reads it', async () => {
  expect(await pair()).toBe(true);
  // The pairing does not wait for the report of the pod's firmware, so the test does.
  await podTest.runTimersUntil(sleep(100));

  expect(podTest.registeredPods.ofUser(player.userId)).toMatchObject([
    { uuid: podTest.pod.uuid, installedFirmware: 'X1.23' },
  ]);
  expect(podTest.podState()).toMatchObject({
    podPairedSuccessfully: true,
    isPairing: false,
    isBusy: false,
    batteryLevel: 84,
    firmwareVersion: 'X1.23 build 7',
    pairedPod: { uuid: podTest.pod.uuid, installedFirmwareVersion: 'X1.23' },
  });
});

test('a search that finds only the pod of another user is not reported like one that finds none', async () => {
  podTest.registeredPods.register({ ...podTest.pod, userId: kioskUser.userId, bleAddress: '' });
  expect(await pair()).toBe(false);
  expect(podTest.podState().pairingErrors).toEqual([
    { numDevicesFound: 1, reason: PairingErrors.AlreadyRegistered },
  ]);

  podTest.pod.faults.add('outOfRange');
  expect(await pair()).toBe(false);
  expect(podTest.podState()).toMatchObject({
    pairingErrors: [],
    podPairedSuccessfully: false,
    isPairing: false,
    failureReason: 'notFound',
  });
});

test('pairing unregisters a pod that cannot be read', async () => {
  podTest.pod.firmware = '';
  expect(await pair()).toBe(false);

  expect(podTest.registeredPods.all).toEqual([]);
  expect(requestsBy('PATCH', UPDATE_FIRMWARE({ mpuId: podTest.pod.uuid }))).toEqual([]);
  expect(podTest.podState()).toMatchObject({
    pairedPod: null,
    podPairedSuccessfully: false,
    pairingErrors: [{ uuid: podTest.pod.uuid, reason: PairingErrors.ScanFailed }],
  });
});

test.each([500, 403, 401, 429, 'page', 'nothing'] as const)(
  'a pod that the server does not register is reported neither as taken nor as missing: %s',
  async (fault) => {
    podTest.server.answerNext(POD, fault);
    expect(await pair()).toBe(false);
    const failed = { podPairedSuccessfully: false, pairingErrors: [], failureReason: 'pod', pairedPod: null };
    expect(podTest.podState()).toMatchObject(failed);
    expect(await pair()).toBe(true);
  },
);

test('a pod is paired once the server has registered it, though its answers get lost', async () => {
  podTest.server.answerNext(POD, 'lost', 'lost');
  expect(await pair()).toBe(true);
  expect(podTest.podState()).toMatchObject({ pairedPod: { uuid: podTest.pod.uuid }, batteryLevel: 84 });
});

test('a pod that the server may have registered is found when the pod is loaded later', async () => {
  podTest.server.answerNext(POD, 200, 500, 500);
  expect(await pair()).toBe(false);
  const unknown = { podPairedSuccessfully: false, failureReason: 'server', noPodReason: 'server' };
  expect(podTest.podState()).toMatchObject(unknown);

  await podTest.runTimersUntil(podTest.store.dispatch(loadPod()));
  expect(podTest.podState()).toMatchObject({
    pairedPod: { uuid: podTest.pod.uuid },
    podPairedSuccessfully: null,
  });
});

test('a pod that cannot be read stays paired if the server does not unregister it', async () => {
  podTest.pod.firmware = '';
  podTest.server.answerNext(UNPAIR_POD({ mpuId: podTest.pod.uuid }), 500, 500);
  expect(await pair()).toBe(true);
  expect(podTest.podState()).toMatchObject({ pairedPod: { uuid: podTest.pod.uuid }, isPairing: false });
  // The pod has reported no version, so none is sent: the server would store any text as one.
  expect(podTest.podState().pairedPod?.installedFirmwareVersion).toBeUndefined();
});

test('a pod that is found after the search was cancelled is unregistered again', async () => {
  const pairing = podTest.store.dispatch(searchAndPair());
  simulatedPods.onCommand = () => podTest.store.dispatch(cancelPairing());
  expect(await podTest.runTimersUntil(pairing)).toBe(false);

  expect(requestsBy('DELETE', UNPAIR_POD({ mpuId: podTest.pod.uuid }))).toHaveLength(1);
  expect(podTest.podState()).toMatchObject({
    pairedPod: null,
    podPairedSuccessfully: null,
    isPairing: false,
  });
});

test('a pairing that follows a cancelled one is not disturbed by it', async () => {
  let second: Promise<boolean | undefined> | undefined;
  simulatedPods.onCommand = (name) => {
    if (name === 'getPodFullState' && !second) {
      podTest.store.dispatch(cancelPairing());
      second = podTest.store.dispatch(searchAndPair());
    }
  };
  expect(await pair()).toBe(false);
  expect(await second).toBe(true);
  expect(podTest.registeredPods.all).toHaveLength(1);
  expect(podTest.podState()).toMatchObject({ podPairedSuccessfully: true, isPairing: false, isBusy: false });
});

test('the app does not search for pods without the permission for Bluetooth', async () => {
  permissions.bluetooth = false;
  expect(await pair()).toBeUndefined();
  permissions.bluetooth = true;

  expect(shownDialog()?.title).toBe('Bluetooth Permissions');
  answerDialog('OK');
  expect(podTest.podState()).toMatchObject({
    podPairedSuccessfully: false,
    isBusy: false,
    failureReason: 'permission',
  });
});

describe('a pod that was paired before', () => {
  const load = async () => {
    await podTest.runTimersUntil(podTest.store.dispatch(loadPod()));
    if (podTest.podState().pairedPod) {
      await podTest.runTimersUntil(podTest.startReading());
    }
  };

  test('is loaded with its new sessions', async () => {
    podTest.registeredPods.register({ ...podTest.pod, userId: player.userId, bleAddress: '' });
    await load();
    expect(podTest.podState()).toMatchObject({ silentLoading: false, isBusy: false });
    expect(podTest.podState().snapshots).toHaveLength(4);
    // A user with a pod gets the features for pod owners, whatever the server said at the sign-in.
    expect(podTest.store.getState().userData.isKinetagUser).toBe(true);
  });

  test('keeps its sessions in the store if it does not answer', async () => {
    podTest.registeredPods.register({ ...podTest.pod, userId: player.userId, bleAddress: '' });
    await load();
    podTest.pod.recordings = [];
    simulatedPods.onCommand = (name) => {
      podTest.pod.isOn = name !== 'getSnapshots';
    };
    await load();
    expect(podTest.podState()).toMatchObject({ snapshots: { length: 4 }, failureReason: 'pod' });
  });

  test('does not disturb a running sync when it is loaded again', async () => {
    await pair();
    const sync = podTest.startSync();
    await podTest.runTimersUntil(sleep(20));
    await podTest.runTimersUntil(podTest.store.dispatch(loadPod()));
    expect(podTest.podState()).toMatchObject({ isBusy: true, silentLoading: false });
    await podTest.runTimersUntil(sync);
    expect(podTest.podState()).toMatchObject({ syncedSuccessfully: true, completedSessions: { length: 3 } });
  });

  test('does not come back when it was unpaired while the server was asked for it', async () => {
    await pair();
    podTest.server.editAnswers(POD, (answer) =>
      Array.isArray(answer) ? sleep(5000).then(() => answer) : answer,
    );
    const loading = podTest.store.dispatch(loadPod());
    await podTest.runTimersUntil(sleep(1000));
    await podTest.runTimersUntil(podTest.store.dispatch(unpairPod(podTest.pod.uuid)));
    await podTest.runTimersUntil(loading);
    expect(podTest.podState()).toMatchObject({ pairedPod: null, silentLoading: false });
  });

  test('does not come back when it was unpaired while it was read', async () => {
    await pair();
    const reading = podTest.startReading();
    await podTest.runTimersUntil(podTest.store.dispatch(unpairPod(podTest.pod.uuid)));
    await podTest.runTimersUntil(reading);
    expect(podTest.podState()).toMatchObject({ pairedPod: null, isBusy: false });
  });

  test('can be unpaired when another phone has done so before', async () => {
    await pair();
    podTest.registeredPods.all.length = 0;
    expect(await podTest.runTimersUntil(podTest.store.dispatch(unpairPod(podTest.pod.uuid)))).toBe(true);
    expect(podTest.podState().pairedPod).toBeNull();
  });

  test('does not appear for a user who has none', async () => {
    await load();
    expect(podTest.podState()).toMatchObject({ pairedPod: null, silentLoading: false, isBusy: false });
  });
});
