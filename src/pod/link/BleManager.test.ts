import { sleep } from '@/core/time/waiting';
import { simulatedPods } from '@/platform/memory/podModule';
import { rawFile } from '@/platform/memory/rawFile';
import { type PodTest, startPodTest } from '@/pod/podTestSetup';
import { liveCoach } from '../../../local-server/data/accounts';
import { BleManager } from './BleManager';

let podTest: PodTest;

beforeEach(async () => {
  podTest = await startPodTest();
});

afterEach(() => podTest.end());

const readSession = (onProgress: (percent: number) => void = () => {}) =>
  BleManager.getSession(podTest.pod.uuid, podTest.pod.localName, {
    sessionNumber: 7,
    estimatedNumMessages: 100,
    reportsBattery: true,
    onProgress,
  });
const readBattery = () => BleManager.getBatteryLevel(podTest.pod.uuid, podTest.pod.localName);
const search = () => BleManager.searchAndPair(1, 'token', '1', `${podTest.server.origin}/api/pod`);

test('a command waits until the pod has sent its session', async () => {
  const ended: string[] = [];
  const session = readSession().then(() => ended.push('session'));
  const battery = readBattery().then(() => ended.push('battery'));
  await podTest.runTimersUntil(Promise.all([session, battery]));
  expect(ended).toEqual(['session', 'battery']);
});

test('a command fails after two minutes if the pod stops answering, and the next command runs', async () => {
  podTest.pod.faults.add('silentRead');
  const began = Date.now();
  const session = readSession().catch(() => Date.now() - began);
  const battery = readBattery();
  expect(await podTest.runTimersUntil(session)).toBeGreaterThanOrEqual(120_000);
  expect(await podTest.runTimersUntil(battery)).toBe(84);
});

test('the next user does not wait long for a pod that stopped answering before the sign-out', async () => {
  podTest.pod.faults.add('silentRead');
  readSession().catch(() => {});
  await podTest.runTimersUntil(sleep(1000));
  podTest.signOut();
  podTest.signIn(liveCoach);
  const began = Date.now();
  expect(await podTest.runTimersUntil(readBattery())).toBe(84);
  expect(Date.now() - began).toBeLessThan(15_000);
});

test('a transfer that has failed without an answer does not get the progress of the next one', async () => {
  podTest.pod.faults.add('silentRead');
  const percentages: number[] = [];
  await podTest.runTimersUntil(readSession((percent) => percentages.push(percent)).catch(() => {}));
  const before = percentages.length;

  podTest.pod.faults.clear();
  await podTest.runTimersUntil(readSession());
  expect(percentages).toHaveLength(before);
});

test('a cancelled search does not delay the next command', async () => {
  podTest.pod.isInFlightMode = true;
  simulatedPods.delayMs = 500;
  const ended = search().catch(() => 'ended');
  await podTest.runTimersUntil(BleManager.stopDeviceScan());
  podTest.pod.isInFlightMode = false;
  simulatedPods.delayMs = 1;
  expect(await podTest.runTimersUntil(readBattery())).toBe(84);
  await podTest.runTimersUntil(ended);
});

test('a search that was cancelled before its turn never begins, and later commands still wait for earlier ones', async () => {
  const commands: string[] = [];
  simulatedPods.onCommand = (name) => commands.push(name);
  const session = readSession();
  const ended = search().catch(() => 'ended');
  BleManager.stopDeviceScan();
  await podTest.runTimersUntil(Promise.all([session, readBattery()]));
  expect(await ended).toBe('ended');
  expect(commands).toEqual(['getBatteryLevel', 'getSession', 'getBatteryLevel']);
});

test('a transfer that ends after a sign-out sends no further command to the pod', async () => {
  const commands: string[] = [];
  simulatedPods.delayMs = 15_000;
  const session = readSession().catch(() => 'ended');
  await podTest.runTimersUntil(sleep(20_000));
  podTest.signOut();
  simulatedPods.onCommand = (name) => commands.push(name);
  expect(await podTest.runTimersUntil(session)).toBe('ended');
  await podTest.runTimersUntil(sleep(600_000));
  expect(commands).toEqual([]);
});

describe('an update', () => {
  const filePath = '/cache/new.bin';
  const flash = () => BleManager.updateFirmware(podTest.pod.uuid, null, filePath, () => {});
  const progress = () => podTest.store.getState().flash.progress;

  test('is not disturbed when another user signs in', async () => {
    await rawFile.create(filePath, new Uint8Array(2048));
    const began = flash();
    await podTest.runTimersUntil(sleep(10));
    podTest.signOut();
    podTest.signIn(liveCoach);
    const progressAtAnswer = readBattery().then(progress);
    expect(progress()).toBeGreaterThan(0);
    expect(await podTest.runTimersUntil(progressAtAnswer)).toBeNull();
    await began;
  });

  test('that makes no progress still keeps all other commands from the pod', async () => {
    let end = () => {};
    jest.spyOn(simulatedPods.commands, 'updateFirmware').mockReturnValueOnce(
      new Promise<void>((resolve) => {
        end = resolve;
      }),
    );
    const commands: string[] = [];
    simulatedPods.onCommand = (name) => commands.push(name);
    flash();
    const battery = readBattery();
    await podTest.runTimersUntil(sleep(600_000));
    expect(commands).toEqual([]);
    expect(podTest.store.getState().flash).toEqual({ progress: 0, isSilent: true, isStuck: true });

    end();
    expect(await podTest.runTimersUntil(battery)).toBe(84);
  });
});

test('a sign-out resets the lights that show a transfer', async () => {
  await podTest.runTimersUntil(BleManager.setLEDState(podTest.pod.uuid, null, true, true));
  readSession().catch(() => {});
  await podTest.runTimersUntil(sleep(5));
  await podTest.runTimersUntil(BleManager.resetBleModule());
  expect(podTest.pod.lights).toBe('on');
});

test('after a sign-out no command reaches the pod, and those that wait for it fail', async () => {
  const outcomes = Promise.all([readSession(), readBattery()].map((work) => work.catch(() => 'failed')));
  await jest.advanceTimersByTimeAsync(5);
  podTest.signOut();
  expect(await podTest.runTimersUntil(outcomes)).toEqual(['failed', 'failed']);
  await expect(podTest.runTimersUntil(readBattery())).rejects.toThrow('cancelled');
});
