import { sleep } from '@/core/time/waiting';
import { simulatedPods } from '@/platform/memory/podModule';
import { rawFile } from '@/platform/memory/rawFile';
import { type PodStage, startPodStage } from '@/pod/podTestSetup';
import { liveCoach } from '../../../local-server/data/accounts';
import { BleManager } from './BleManager';

let stage: PodStage;

beforeEach(async () => {
  stage = await startPodStage();
});

afterEach(() => stage.end());

const readSession = (onProgress: (percent: number) => void = () => {}) =>
  BleManager.getSession(stage.pod.uuid, stage.pod.localName, {
    sessionNumber: 7,
    estimatedNumMessages: 100,
    tellsBattery: true,
    onProgress,
  });
const readBattery = () => BleManager.getBatteryLevel(stage.pod.uuid, stage.pod.localName);
const search = () => BleManager.searchAndPair(1, 'token', '1', `${stage.server.origin}/api/pod`);

test('a command waits until the pod has sent its session', async () => {
  const ended: string[] = [];
  const session = readSession().then(() => ended.push('session'));
  const battery = readBattery().then(() => ended.push('battery'));
  await stage.pass(Promise.all([session, battery]));
  expect(ended).toEqual(['session', 'battery']);
});

test('a pod that falls silent is given up after two minutes, and the next command goes on', async () => {
  stage.pod.faults.add('silentRead');
  const began = Date.now();
  const session = readSession().catch(() => Date.now() - began);
  const battery = readBattery();
  expect(await stage.pass(session)).toBeGreaterThanOrEqual(120_000);
  expect(await stage.pass(battery)).toBe(84);
});

test('the next user does not wait long for a pod that fell silent before', async () => {
  stage.pod.faults.add('silentRead');
  readSession().catch(() => {});
  await stage.pass(sleep(1000));
  stage.signOut();
  stage.signIn(liveCoach);
  const began = Date.now();
  expect(await stage.pass(readBattery())).toBe(84);
  expect(Date.now() - began).toBeLessThan(15_000);
});

test('a transfer that fell silent does not get the progress of the next one', async () => {
  stage.pod.faults.add('silentRead');
  const heard: number[] = [];
  await stage.pass(readSession((percent) => heard.push(percent)).catch(() => {}));
  const before = heard.length;

  stage.pod.faults.clear();
  await stage.pass(readSession());
  expect(heard).toHaveLength(before);
});

test('a cancelled search does not delay the next command', async () => {
  stage.pod.isInFlightMode = true;
  simulatedPods.pace = 500;
  const ended = search().catch(() => 'ended');
  await stage.pass(BleManager.stopDeviceScan());
  stage.pod.isInFlightMode = false;
  simulatedPods.pace = 1;
  expect(await stage.pass(readBattery())).toBe(84);
  await stage.pass(ended);
});

test('a search that was cancelled before its turn never begins, and later commands still wait for earlier ones', async () => {
  const commands: string[] = [];
  simulatedPods.onCommand = (name) => commands.push(name);
  const session = readSession();
  const ended = search().catch(() => 'ended');
  BleManager.stopDeviceScan();
  await stage.pass(Promise.all([session, readBattery()]));
  expect(await ended).toBe('ended');
  expect(commands).toEqual(['getBatteryLevel', 'getSession', 'getBatteryLevel']);
});

test('a reading that ends after it was given up asks the pod for nothing more', async () => {
  const commands: string[] = [];
  simulatedPods.pace = 15_000;
  const session = readSession().catch(() => 'ended');
  await stage.pass(sleep(20_000));
  stage.signOut();
  simulatedPods.onCommand = (name) => commands.push(name);
  expect(await stage.pass(session)).toBe('ended');
  await stage.pass(sleep(600_000));
  expect(commands).toEqual([]);
});

describe('an update', () => {
  const filePath = '/cache/new.bin';
  const flash = () => BleManager.updateFirmware(stage.pod.uuid, null, filePath, () => {});
  const progress = () => stage.store.getState().flash.progress;

  test('is not disturbed when another user signs in', async () => {
    await rawFile.create(filePath, new Uint8Array(2048));
    const began = flash();
    await stage.pass(sleep(10));
    stage.signOut();
    stage.signIn(liveCoach);
    const progressAtAnswer = readBattery().then(progress);
    expect(progress()).toBeGreaterThan(0);
    expect(await stage.pass(progressAtAnswer)).toBeNull();
    await began;
  });

  test('that falls silent still lets no other command reach the pod', async () => {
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
    await stage.pass(sleep(600_000));
    expect(commands).toEqual([]);
    expect(stage.store.getState().flash).toEqual({ progress: 0, isSilent: true, isStuck: true });

    end();
    expect(await stage.pass(battery)).toBe(84);
  });
});

test('a sign-out resets the lights that show a transfer', async () => {
  await stage.pass(BleManager.setLEDState(stage.pod.uuid, null, true, true));
  readSession().catch(() => {});
  await stage.pass(sleep(5));
  await stage.pass(BleManager.resetBleModule());
  expect(stage.pod.lights).toBe('on');
});

test('after a sign-out no command reaches the pod, and those that wait for it fail', async () => {
  const outcomes = Promise.all([readSession(), readBattery()].map((work) => work.catch(() => 'failed')));
  await jest.advanceTimersByTimeAsync(5);
  stage.signOut();
  expect(await stage.pass(outcomes)).toEqual(['failed', 'failed']);
  await expect(stage.pass(readBattery())).rejects.toThrow('ended');
});
