import { createAppStore } from '@/app/createAppStore';
import { FIRMWARE, TURN_OFF_FORCE_POD_UPDATE, UPDATE_FIRMWARE } from '@/core/api/endpoints';
import { sleep } from '@/core/time/waiting';
import { simulatedPods } from '@/platform/memory/podModule';
import { RawPodMode } from '@/platform/pod/simulator/SimulatedPods';
import { loadPod, searchAndPair } from '@/pod/pairing/pairing';
import { type PodTest, startPodTest } from '@/pod/podTestSetup';
import { updateFirmware } from './firmware';

let podTest: PodTest;
let commands: string[];

beforeEach(async () => {
  podTest = await startPodTest();
  await podTest.runTimersUntil(podTest.store.dispatch(searchAndPair()));
  commands = [];
  simulatedPods.onCommand = (name) => commands.push(name);
});

afterEach(() => podTest.end());

const update = (expectedVersion: string | null = 'x1.24') =>
  podTest.runTimersUntil(podTest.store.dispatch(updateFirmware(podTest.pod, expectedVersion)));

test('an update flashes the pod and reports its new version to the server', async () => {
  expect(podTest.podState().canShowFirmwareUpdateAvailable).toBe(true);
  expect(await update()).toBe(true);
  expect(podTest.podState()).toMatchObject({
    firmwareUpdatedSuccessfully: true,
    firmwareVersion: 'X1.24 simulated',
    canShowFirmwareUpdateAvailable: false,
    isBusy: false,
  });
  expect(podTest.server.requestsTo(UPDATE_FIRMWARE({ mpuId: podTest.pod.uuid }))).toHaveLength(2);
});

test('the app reports an update to the server at its next start if the first report failed', async () => {
  const registered = () => podTest.registeredPods.all[0];
  await podTest.waitUntil(() => registered()?.installedFirmware === 'X1.23');
  Object.assign(registered() ?? {}, { forcePodUpdate: true });
  podTest.server.answerNext(UPDATE_FIRMWARE({ mpuId: podTest.pod.uuid }), 500, 500);
  podTest.server.answerNext(TURN_OFF_FORCE_POD_UPDATE({ uuid: podTest.pod.uuid }), 500, 500);
  await update();
  expect(podTest.podState().pairedPod?.installedFirmwareVersion).toBe('X1.24');

  podTest.store = createAppStore();
  await podTest.runTimersUntil(podTest.store.dispatch(loadPod()));
  await podTest.runTimersUntil(podTest.startReading());
  await podTest.waitUntil(
    () => registered()?.forcePodUpdate === false && registered()?.installedFirmware === 'X1.24',
  );
  const updated = { forcePodUpdate: false };
  expect(podTest.podState().pairedPod).toMatchObject({ ...updated, installedFirmwareVersion: 'X1.24' });
  expect(podTest.registeredPods.all).toMatchObject([{ ...updated, installedFirmware: 'X1.24' }]);
});

test('an update asks for the version again if the pod does not know it right after its restart', async () => {
  let reads = 0;
  simulatedPods.onCommand = (name) => {
    if (name === 'getFirmwareVersion') {
      reads += 1;
      podTest.pod.isOn = reads !== 2;
      podTest.pod.firmware = reads === 1 ? '??' : 'X1.24 r2';
    }
  };
  expect(await update()).toBe(true);
  expect(podTest.podState().firmwareVersion).toBe('X1.24 r2');
});

test('an update asks the server for the latest version if the app does not know it yet', async () => {
  expect(await update(null)).toBe(true);
});

test('an update does not begin while the pod is busy', async () => {
  const first = update();
  expect(await update()).toBe(false);
  expect(await first).toBe(true);
});

test('a pod that stops answering after an interrupted update can be updated again, even after a restart of the app', async () => {
  const broken = [
    'getPodState',
    'getPodFullState',
    'getBatteryLevel',
    'getFirmwareVersion',
    'setLedState',
  ] as const;
  const fallSilent = () => {
    for (const name of broken) {
      jest.spyOn(simulatedPods.commands, name).mockRejectedValue(new Error('No answer'));
    }
  };
  // A pod that stops answering is offered no update unless an earlier one was interrupted.
  fallSilent();
  await podTest.runTimersUntil(podTest.startReading());
  expect(podTest.podState()).toMatchObject({ firmwareUpdatedSuccessfully: null, isBusy: false });
  jest.restoreAllMocks();

  const { updateFirmware: flash } = simulatedPods.commands;
  const breakOff = jest.spyOn(simulatedPods.commands, 'updateFirmware').mockImplementationOnce(async () => {
    fallSilent();
    throw new Error('The pod has left');
  });
  expect(await update()).toBe(false);

  podTest.store = createAppStore();
  await podTest.runTimersUntil(podTest.store.dispatch(loadPod()));
  await podTest.runTimersUntil(podTest.startReading());
  expect(podTest.podState()).toMatchObject({ firmwareUpdatedSuccessfully: false, isBusy: false });

  breakOff.mockImplementationOnce((...request) => {
    jest.restoreAllMocks();
    return flash(...request);
  });
  expect(await update()).toBe(true);
  await podTest.runTimersUntil(podTest.startReading());
  expect(podTest.podState()).toMatchObject({ firmwareUpdatedSuccessfully: true, failureReason: null });
});

describe('an update fails', () => {
  afterEach(() => {
    expect(podTest.podState()).toMatchObject({ firmwareUpdatedSuccessfully: false, isBusy: false });
  });

  // In the test with the status 203, the server sends a text instead of the file.
  test.each([404, 'nothing', 203] as const)(
    'before the first command to the pod when the server answers %s',
    async (answer) => {
      podTest.server.answerNext(FIRMWARE, answer);
      expect(await update()).toBe(false);
      expect(commands).toEqual([]);
      expect(podTest.podState().failureReason).toBe('server');
    },
  );

  test.each([
    { about: 'has a low battery', state: { battery: 20 }, failureReason: 'battery' },
    { about: 'is recording', state: { mode: RawPodMode.Active }, failureReason: 'recording' },
  ])('before the pod is flashed when it $about', async ({ state, failureReason }) => {
    Object.assign(podTest.pod, state);
    expect(await update()).toBe(false);
    expect(commands).not.toContain('updateFirmware');
    expect(podTest.podState().failureReason).toBe(failureReason);
  });

  test('when the pod refuses the firmware', async () => {
    podTest.pod.faults.add('refusedFlash');
    expect(await update()).toBe(false);
    expect(podTest.podState().failureReason).toBe('firmware');
    await podTest.runTimersUntil(sleep(100));
    expect(podTest.pod.lights).toBe('on');
  });

  test('when the pod has another version afterwards', async () => {
    expect(await update('X1.25')).toBe(false);
    expect(podTest.podState().failureReason).toBe('firmware');
  });
});
