import { act, fireEvent, render, screen, within } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { Provider } from 'react-redux';
import { logoutUserSuccess } from '@/auth/session/logoutActions';
import { OWNED_LIVE_DEVICES } from '@/core/api/endpoints';
import { ConnectivityManager } from '@/core/connectivity/ConnectivityManager';
import { sleep } from '@/core/time/waiting';
import { orbaniApi } from '@/platform/memory/orbaniApi';
import { permissions } from '@/platform/memory/podPermissions';
import { answerDialog } from '@/platform/memory/systemDialog';
import { newerPod } from '@/platform/pod/simulator/SimulatedNewerPods';
import { simulatedSquad } from '@/platform/pod/simulator/simulatedSquad';
import { type PodTest, startPodTest } from '@/pod/podTestSetup';
import { INITIAL_STATE } from '@/teams/live/k5LiveSlice';
import { liveCoach } from '../../../local-server/data/accounts';
import { LiveDataScreen } from './LiveDataScreen';
import { SessionScreen } from './SessionScreen';

let podTest: PodTest;

beforeEach(async () => {
  podTest = await startPodTest();
  podTest.signIn(liveCoach);
  const squad = simulatedSquad(Date.now()).slice(0, 2);
  orbaniApi.pods = [newerPod({ id: 'somebody', name: 'ORB-0009' }), ...squad];
  render(
    <Provider store={podTest.store}>
      <SessionScreen />
      <LiveDataScreen />
    </Provider>,
  );
  // The pages with the data are drawn only once their width is known.
  const layout = { width: 390, height: 600 };
  fireEvent(screen.getByText('Distance'), 'layout', { nativeEvent: { layout } });
});

afterEach(async () => {
  Object.assign(orbaniApi, { isBluetoothOn: true, delayMs: 0 });
  permissions.bluetooth = true;
  jest.restoreAllMocks();
  await podTest.end();
});

/** The pods of the coach's account. The first pod in range belongs to somebody else. */
const coachPods = () => orbaniApi.pods.slice(1);

const live = () => podTest.store.getState().k5Live;
const advanceTime = (ms: number) => act(() => podTest.runTimersUntil(sleep(ms)));
const press = (text: string) => fireEvent.press(screen.getByText(text));

/** Runs the test's timers until the condition is true, because requests don't follow the fake clock. */
const waitUntil = (condition: () => boolean) =>
  act(async () => {
    const end = new Promise<void>((resolve) => {
      const stop = podTest.store.subscribe(() => {
        if (condition()) {
          stop();
          resolve();
        }
      });
    });
    await podTest.runTimersUntil(end);
  });

const endOfScan = () => waitUntil(() => !live().isScanningDevices);

const scan = () => {
  press('SCAN FOR DEVICES');
  return endOfScan();
};

/** The distances on the coach's screen, in the order of the devices' names. */
const distances = () =>
  within(screen.getByTestId('liveDataScreen'))
    .getAllByText(/^\d+$/)
    .map(({ props }) => Number(props.children));

test('a coach finds the devices of the account, and their figures change while the session runs', async () => {
  press('SCAN FOR DEVICES');
  await advanceTime(4500);
  expect(live().isScanningDevices).toBe(true);
  press('START');
  expect(live().hasLiveSessionStarted).toBe(false);
  await endOfScan();
  expect(live()).toMatchObject({ isScanningDevices: false, devicesCount: 2 });
  expect(screen.getAllByText('2 Devices Found')[0]).toBeVisible();

  press('START');
  const [first = 0] = distances();
  await advanceTime(20_000);
  const [second = 0] = distances();
  expect(second).toBeGreaterThan(first);

  press('END SESSION');
  await advanceTime(6000);
  const atTheEnd = distances();
  await advanceTime(20_000);
  expect(distances()).toEqual(atTheEnd);
  expect(screen.getAllByText('2 Devices Found')[0]).toBeVisible();
});

test('a device that stops answering keeps its last figures, and no device is read in the background', async () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  await scan();
  press('START');
  const [silentPod] = coachPods();
  Object.assign(silentPod ?? {}, { isSilent: true });
  const [before] = distances();
  await advanceTime(10_000);
  const [after, other] = distances();
  expect(after).toBe(before);

  const changeAppState = listen.mock.calls.at(-1)?.[1];
  changeAppState?.('background');
  await advanceTime(6000);
  const [, unseen] = distances();
  await advanceTime(20_000);
  expect(distances()[1]).toBe(unseen);
  changeAppState?.('active');
  await advanceTime(100);
  expect(distances()[1]).toBeGreaterThan(other ?? 0);
});

test('a single pod that is out of range keeps its last figures and shows their time, until it is back', async () => {
  const [pod] = coachPods();
  if (!pod) throw new Error('The squad should have a pod.');
  orbaniApi.pods = [pod];
  await scan();
  expect(screen.getAllByText('1 Device Found')[0]).toBeVisible();
  press('START');
  await advanceTime(12_000);
  screen.getByText('ORB-802');

  orbaniApi.pods = [];
  const before = distances();
  await advanceTime(70_000);
  screen.getByText(/^ORB-802 \(Last seen \d\d:\d\d\)$/);
  screen.getByText(/No device could be read/);
  expect(distances()).toEqual(before);

  orbaniApi.pods = [pod];
  await advanceTime(10_000);
  screen.getByText('ORB-802');
  expect(distances()[0]).toBeGreaterThan(before[0] ?? 0);
});

test('a session reports when no device can be read, and still uses an answer that comes late', async () => {
  await scan();
  press('START');
  await advanceTime(100);
  orbaniApi.isBluetoothOn = false;
  await advanceTime(6000);
  screen.getByText(/No device could be read/);

  orbaniApi.isBluetoothOn = true;
  orbaniApi.delayMs = 55_000;
  const [before = 0] = distances();
  await advanceTime(62_000);
  expect(distances()[0]).toBeGreaterThan(before);
  expect(screen.queryByText(/No device could be read/)).toBeNull();
});

const network = ConnectivityManager.getInstance();

test.each([
  ['there is no network', () => network.setNoInternet()],
  ['the server does not list them', () => podTest.server.answerNext(OWNED_LIVE_DEVICES, 503)],
])(
  'the first scan finds the devices that were known when the app was opened, also when %s',
  async (_case, causeFailure) => {
    await waitUntil(() => live().ownedDevicesInfo.length > 0);
    act(causeFailure);
    await scan();
    expect(live().devicesCount).toBe(2);
    network.setHasInternet();
  },
);

test('a coach is told when a scan fails because Bluetooth is off, even if devices are known', async () => {
  await scan();
  expect(screen.queryByText(/No device could be read/)).toBeNull();
  orbaniApi.isBluetoothOn = false;
  await scan();
  screen.getByText(/No device could be read/);
  expect(live()).toMatchObject({ isScanningDevices: false, devicesCount: 2 });
});

test('the app does not scan for devices without the Bluetooth permission', async () => {
  permissions.bluetooth = false;
  await scan();
  answerDialog('OK');
  expect(live()).toMatchObject({ isScanningDevices: false, devicesCount: 0 });
});

test('a scan that is still running at the sign-out no longer changes the state', async () => {
  press('SCAN FOR DEVICES');
  await advanceTime(20);
  podTest.signOut();
  act(() => {
    podTest.store.dispatch(logoutUserSuccess());
  });
  await advanceTime(6000);
  expect(live()).toEqual(INITIAL_STATE);
});
