import { createAppStore } from '@/app/createAppStore';
import { FIRMWARE, TURN_OFF_FORCE_POD_UPDATE, UPDATE_FIRMWARE } from '@/core/api/endpoints';
import { sleep } from '@/core/time/waiting';
import { simulatedPods } from '@/platform/memory/podModule';
import { loadPod, searchAndPair } from '@/pod/pairing/pairing';
import { type PodTest, startPodTest } from '@/pod/podTestSetup';
import { updateFirmware } from './firmware';

let stage: PodTest;
let commands: string[];

beforeEach(async () => {
  stage = await startPodTest();
  await stage.runTimersUntil(stage.store.dispatch(searchAndPair()));
  commands = [];
  simulatedPods.onCommand = (name) => commands.push(name);
});

afterEach(() => stage.end());

const update = (expectedVersion: string | null = 'x1.24') =>
  stage.runTimersUntil(stage.store.dispatch(updateFirmware(stage.pod, expectedVersion)));

test('flashes the pod and reports its new version to the server', async () => {
  expect(stage.podState().canShowFirmwareUpdateAvailable).toBe(true);
  expect(await update()).toBe(true);
  expect(stage.podState()).toMatchObject({
    firmwareUpdatedSuccessfully: true,
    firmwareVersion: 'X1.24 simulated',
    canShowFirmwareUpdateAvailable: false,
    isBusy: false,
  });
  expect(stage.server.requestsTo(UPDATE_FIRMWARE({ mpuId: stage.pod.uuid }))).toHaveLength(2);
});

test('reports an update to the server at the next start if the first report failed', async () => {
  const registered = () => stage.pods.all[0];
  await stage.waitUntil(() => registered()?.installedFirmware === 'X1.23');
  Object.assign(registered() ?? {}, { forcePodUpdate: true });
  stage.server.answerNext(UPDATE_FIRMWARE({ mpuId: stage.pod.uuid }), 500, 500);
  stage.server.answerNext(TURN_OFF_FORCE_POD_UPDATE({ uuid: stage.pod.uuid }), 500, 500);
  await update();
  expect(stage.podState().pairedPod?.installedFirmwareVersion).toBe('X1.24');

  stage.store = createAppStore();
  await stage.runTimersUntil(stage.store.dispatch(loadPod()));
  await stage.runTimersUntil(stage.startReading());
  await stage.waitUntil(
    () => registered()?.forcePodUpdate === false && registered()?.installedFirmware === 'X1.24',
  );
  const updated = { forcePodUpdate: false };
  expect(stage.podState().pairedPod).toMatchObject({ ...updated, installedFirmwareVersion: 'X1.24' });
  expect(stage.pods.all).toMatchObject([{ ...updated, installedFirmware: 'X1.24' }]);
});

test('asks again when a pod does not know its version yet after its restart', async () => {
  let reads = 0;
  simulatedPods.onCommand = (name) => {
    if (name === 'getFirmwareVersion') {
      reads += 1;
      stage.pod.isOn = reads !== 2;
      stage.pod.firmware = reads === 1 ? '??' : 'X1.24 r2';
    }
  };
  expect(await update()).toBe(true);
  expect(stage.podState().firmwareVersion).toBe('X1.24 r2');
});

test('asks the server for the latest version if it is not known yet', async () => {
  expect(await update(null)).toBe(true);
});

test('does not begin while the pod is busy', async () => {
  const first = update();
  expect(await update()).toBe(false);
  expect(await first).toBe(true);
});

test('a pod that is silent since its update broke off can be updated again, also after a restart of the app', async () => {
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
  await stage.runTimersUntil(stage.startReading());
  expect(stage.podState()).toMatchObject({ firmwareUpdatedSuccessfully: null, isBusy: false });
  jest.restoreAllMocks();

  const { updateFirmware: flash } = simulatedPods.commands;
  const breakOff = jest.spyOn(simulatedPods.commands, 'updateFirmware').mockImplementationOnce(async () => {
    fallSilent();
    throw new Error('The pod has left');
  });
  expect(await update()).toBe(false);

  stage.store = createAppStore();
  await stage.runTimersUntil(stage.store.dispatch(loadPod()));
  await stage.runTimersUntil(stage.startReading());
  expect(stage.podState()).toMatchObject({ firmwareUpdatedSuccessfully: false, isBusy: false });

  breakOff.mockImplementationOnce((...request) => {
    jest.restoreAllMocks();
    return flash(...request);
  });
  expect(await update()).toBe(true);
  await stage.runTimersUntil(stage.startReading());
  expect(stage.podState()).toMatchObject({ firmwareUpdatedSuccessfully: true, trouble: null });
});

describe('an update fails', () => {
  afterEach(() => {
    expect(stage.podState()).toMatchObject({ firmwareUpdatedSuccessfully: false, isBusy: false });
  });

  // In the test with the status 203, the server sends a text instead of the file.
  test.each([404, 'nothing', 203] as const)(
    'before the pod is touched when the server gives %s',
    async (answer) => {
      stage.server.answerNext(FIRMWARE, answer);
      expect(await update()).toBe(false);
      expect(commands).toEqual([]);
      expect(stage.podState().trouble).toBe('server');
    },
  );

  test.each([
    { about: 'is nearly empty', state: { battery: 20 }, trouble: 'battery' },
    { about: 'records', state: { mode: 6 }, trouble: 'recording' },
  ])('before it is flashed when the pod $about, whatever the server demands', async ({ state, trouble }) => {
    Object.assign(stage.pod, state);
    expect(await update()).toBe(false);
    expect(commands).not.toContain('updateFirmware');
    expect(stage.podState().trouble).toBe(trouble);
  });

  test('when the pod refuses', async () => {
    stage.pod.faults.add('refusedFlash');
    expect(await update()).toBe(false);
    expect(stage.podState().trouble).toBe('firmware');
    await stage.runTimersUntil(sleep(100));
    expect(stage.pod.lights).toBe('on');
  });

  test('when the pod has another version afterwards', async () => {
    expect(await update('X1.25')).toBe(false);
    expect(stage.podState().trouble).toBe('firmware');
  });
});
