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

let stage: PodTest;

beforeEach(async () => {
  stage = await startPodTest();
});

afterEach(() => stage.end());

const pair = () => stage.runTimersUntil(stage.store.dispatch(searchAndPair()));

const askedFor = (method: string, path: string) =>
  stage.server.received.filter((request) => request.method === method && request.path === path);

test('registers the pod for the user and reads it', async () => {
  expect(await pair()).toBe(true);
  // The pairing does not wait for the report of the pod's firmware, so the test does.
  await stage.runTimersUntil(sleep(100));

  expect(stage.pods.ofUser(player.userId)).toMatchObject([
    { uuid: stage.pod.uuid, installedFirmware: 'X1.23' },
  ]);
  expect(stage.podState()).toMatchObject({
    podPairedSuccessfully: true,
    isPairing: false,
    isBusy: false,
    batteryLevel: 84,
    firmwareVersion: 'X1.23 build 7',
    pairedPod: { uuid: stage.pod.uuid, installedFirmwareVersion: 'X1.23' },
  });
});

test('distinguishes a pod that belongs to somebody else from no pod at all', async () => {
  stage.pods.register({ ...stage.pod, userId: kioskUser.userId, bleAddress: '' });
  expect(await pair()).toBe(false);
  expect(stage.podState().pairingErrors).toEqual([
    { numDevicesFound: 1, reason: PairingErrors.AlreadyRegistered },
  ]);

  stage.pod.faults.add('outOfRange');
  expect(await pair()).toBe(false);
  expect(stage.podState()).toMatchObject({
    pairingErrors: [],
    podPairedSuccessfully: false,
    isPairing: false,
    trouble: 'notFound',
  });
});

test('unregisters a pod that cannot be read', async () => {
  stage.pod.firmware = '';
  expect(await pair()).toBe(false);

  expect(stage.pods.all).toEqual([]);
  expect(askedFor('PATCH', UPDATE_FIRMWARE({ mpuId: stage.pod.uuid }))).toEqual([]);
  expect(stage.podState()).toMatchObject({
    pairedPod: null,
    podPairedSuccessfully: false,
    pairingErrors: [{ uuid: stage.pod.uuid, reason: PairingErrors.ScanFailed }],
  });
});

test.each([500, 403, 401, 429, 'page', 'nothing'] as const)(
  'a pod that the server does not register is reported neither as taken nor as missing: %s',
  async (fault) => {
    stage.server.answerNext(POD, fault);
    expect(await pair()).toBe(false);
    const failed = { podPairedSuccessfully: false, pairingErrors: [], trouble: 'pod', pairedPod: null };
    expect(stage.podState()).toMatchObject(failed);
    expect(await pair()).toBe(true);
  },
);

test('a pod is paired once the server has registered it, though its answers get lost', async () => {
  stage.server.answerNext(POD, 'lost', 'lost');
  expect(await pair()).toBe(true);
  expect(stage.podState()).toMatchObject({ pairedPod: { uuid: stage.pod.uuid }, batteryLevel: 84 });
});

test('a pod that the server may have registered is found when the pod is loaded later', async () => {
  stage.server.answerNext(POD, 200, 500, 500);
  expect(await pair()).toBe(false);
  const unknown = { podPairedSuccessfully: false, trouble: 'server', noPodReason: 'server' };
  expect(stage.podState()).toMatchObject(unknown);

  await stage.runTimersUntil(stage.store.dispatch(loadPod()));
  expect(stage.podState()).toMatchObject({
    pairedPod: { uuid: stage.pod.uuid },
    podPairedSuccessfully: null,
  });
});

test('a pod that cannot be read stays paired if the server does not unregister it', async () => {
  stage.pod.firmware = '';
  stage.server.answerNext(UNPAIR_POD({ mpuId: stage.pod.uuid }), 500, 500);
  expect(await pair()).toBe(true);
  expect(stage.podState()).toMatchObject({ pairedPod: { uuid: stage.pod.uuid }, isPairing: false });
  // The pod has reported no version, so none is sent: the server would store any text as one.
  expect(stage.podState().pairedPod?.installedFirmwareVersion).toBeUndefined();
});

test('a pod that is found after the search was cancelled is unregistered again', async () => {
  const pairing = stage.store.dispatch(searchAndPair());
  simulatedPods.onCommand = () => stage.store.dispatch(cancelPairing());
  expect(await stage.runTimersUntil(pairing)).toBe(false);

  expect(askedFor('DELETE', UNPAIR_POD({ mpuId: stage.pod.uuid }))).toHaveLength(1);
  expect(stage.podState()).toMatchObject({ pairedPod: null, podPairedSuccessfully: null, isPairing: false });
});

test('a pairing that follows a cancelled one is not disturbed by it', async () => {
  let second: Promise<boolean | undefined> | undefined;
  simulatedPods.onCommand = (name) => {
    if (name === 'getPodFullState' && !second) {
      stage.store.dispatch(cancelPairing());
      second = stage.store.dispatch(searchAndPair());
    }
  };
  expect(await pair()).toBe(false);
  expect(await second).toBe(true);
  expect(stage.pods.all).toHaveLength(1);
  expect(stage.podState()).toMatchObject({ podPairedSuccessfully: true, isPairing: false, isBusy: false });
});

test('does not search without the permission for Bluetooth', async () => {
  permissions.bluetooth = false;
  expect(await pair()).toBeUndefined();
  permissions.bluetooth = true;

  expect(shownDialog()?.title).toBe('Bluetooth Permissions');
  answerDialog('Ok');
  expect(stage.podState()).toMatchObject({
    podPairedSuccessfully: false,
    isBusy: false,
    trouble: 'permission',
  });
});

describe('the pod of the last run', () => {
  const load = async () => {
    await stage.runTimersUntil(stage.store.dispatch(loadPod()));
    if (stage.podState().pairedPod) {
      await stage.runTimersUntil(stage.startReading());
    }
  };

  test('comes back with the sessions that wait on it', async () => {
    stage.pods.register({ ...stage.pod, userId: player.userId, bleAddress: '' });
    await load();
    expect(stage.podState()).toMatchObject({ silentLoading: false, isBusy: false });
    expect(stage.podState().snapshots).toHaveLength(4);
    // A user with a pod gets the features for pod owners, whatever the server said at the sign-in.
    expect(stage.store.getState().userData.isKinetagUser).toBe(true);
  });

  test('keeps its sessions when it could not be asked', async () => {
    stage.pods.register({ ...stage.pod, userId: player.userId, bleAddress: '' });
    await load();
    stage.pod.recordings = [];
    simulatedPods.onCommand = (name) => {
      stage.pod.isOn = name !== 'getSnapshots';
    };
    await load();
    expect(stage.podState()).toMatchObject({ snapshots: { length: 4 }, trouble: 'pod' });
  });

  test('does not disturb a running sync when it is loaded again', async () => {
    await pair();
    const sync = stage.startSync();
    await stage.runTimersUntil(sleep(20));
    await stage.runTimersUntil(stage.store.dispatch(loadPod()));
    expect(stage.podState()).toMatchObject({ isBusy: true, silentLoading: false });
    await stage.runTimersUntil(sync);
    expect(stage.podState()).toMatchObject({ syncedSuccessfully: true, completedSessions: { length: 3 } });
  });

  test('does not come back when it was unpaired while the server was asked for it', async () => {
    await pair();
    stage.server.editAnswers(POD, (answer) =>
      Array.isArray(answer) ? sleep(5000).then(() => answer) : answer,
    );
    const loading = stage.store.dispatch(loadPod());
    await stage.runTimersUntil(sleep(1000));
    await stage.runTimersUntil(stage.store.dispatch(unpairPod(stage.pod.uuid)));
    await stage.runTimersUntil(loading);
    expect(stage.podState()).toMatchObject({ pairedPod: null, silentLoading: false });
  });

  test('does not come back when it was unpaired while it was read', async () => {
    await pair();
    const reading = stage.startReading();
    await stage.runTimersUntil(stage.store.dispatch(unpairPod(stage.pod.uuid)));
    await stage.runTimersUntil(reading);
    expect(stage.podState()).toMatchObject({ pairedPod: null, isBusy: false });
  });

  test('can be unpaired when another phone has done so before', async () => {
    await pair();
    stage.pods.all.length = 0;
    expect(await stage.runTimersUntil(stage.store.dispatch(unpairPod(stage.pod.uuid)))).toBe(true);
    expect(stage.podState().pairedPod).toBeNull();
  });

  test('is missing for a user who has none', async () => {
    await load();
    expect(stage.podState()).toMatchObject({ pairedPod: null, silentLoading: false, isBusy: false });
  });
});
