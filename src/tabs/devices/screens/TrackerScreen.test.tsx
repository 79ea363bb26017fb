import '@/app/restOfApp';
import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { loadRestOfApp } from '@/app/landing/loadRestOfApp';
import { SceneContainer } from '@/app/scenes/SceneContainer';
import { APP_INTO_FOREGROUND, AppEventBus } from '@/core/events/AppEventBus';
import { navigationRef, router, setSceneTree } from '@/core/router/router';
import type { SceneNode } from '@/core/router/SceneNode';
import { SET_USER_DATA } from '@/core/user/userDataSlice';
import { reportedEvents } from '@/platform/memory/analyticsClient';
import { RawPodMode } from '@/platform/pod/simulator/SimulatedPods';
import { unpairPod } from '@/pod/pairing/unpairPod';
import { type PodTest, startPodTest } from '@/pod/podTestSetup';

const tree: SceneNode = {
  key: 'root',
  kind: 'stack',
  children: [
    { key: 'tracker' },
    { key: 'syncedSessions', kind: 'stack', children: [{ key: 'syncedSessionsScreen' }] },
  ],
};

let podTest: PodTest;

beforeAll(loadRestOfApp);

beforeEach(async () => {
  podTest = await startPodTest();
  podTest.store.dispatch(SET_USER_DATA({ userId: 4101, playerId: 5101 }));
  setSceneTree(tree);
  render(
    <Provider store={podTest.store}>
      <NavigationContainer ref={navigationRef}>
        <SceneContainer node={tree} />
      </NavigationContainer>
    </Provider>,
  );
});

afterEach(() => podTest.end());

const MAX_STEPS = 5000;

const advance = (ms: number) =>
  act(async () => {
    await jest.advanceTimersByTimeAsync(ms);
    await new Promise(setImmediate);
  });

/** Advances the test's clock until the text appears. */
const waitForText = async (text: string) => {
  for (let step = 0; step < MAX_STEPS && !screen.queryByText(text); step++) {
    await advance(20);
  }
  expect(screen.getByText(text)).toBeOnTheScreen();
};

const tapNow = (text: string) => fireEvent.press(screen.getByText(text));

/** Waits before the tap, like a person who reads the screen first. */
const tap = async (text: string) => {
  await advance(1000);
  tapNow(text);
};

const pair = async () => {
  await tap('PAIR DEVICE');
  await waitForText('No Halvorn One Pod paired');
  await tap('PAIR DEVICE');
  await waitForText('Pod paired');
  await tap('CONTINUE');
  await waitForText('New firmware found');
  await tap('NOT NOW');
  await waitForText('4 new sessions found');
};

it('pairs a pod, uploads its sessions and opens their set-up', async () => {
  await pair();
  screen.getByText(`${podTest.pod.battery}% POWER`);
  await tap('SYNC SESSIONS');
  await waitForText('Syncing in progress');
  await waitForText('Syncing Complete');
  expect(podTest.syncedSessions.all.map(({ sessionNumber }) => sessionNumber)).toEqual([7, 8, 10]);

  await tap('SET UP SESSIONS');
  expect(router.currentScene()).toBe('syncedSessionsScreen');
  act(() => {
    router.pop();
  });
  // The pod may have recorded a session since the sync.
  await waitForText('SCAN FOR SESSION');

  await tap('SCAN FOR SESSION');
  await waitForText('New firmware found');
  await tap('NOT NOW');
  await waitForText('No new sessions found');
  act(() => AppEventBus.emit(APP_INTO_FOREGROUND));
  await waitForText('SCAN FOR SESSION');
});

it('ignores the second of two quick taps when the first has given the button a new meaning', async () => {
  await tap('PAIR DEVICE');
  await tap('PAIR DEVICE');
  await waitForText('Pod paired');
  await tap('CONTINUE');
  tapNow('UPDATE');
  await waitForText('New firmware found');
  await tap('UPDATE');
  await waitForText('Update in progress');
});

it('offers to retry a failed sync, and then uploads only the missing sessions', async () => {
  await pair();
  podTest.syncedSessions.faults.push(null, {
    isStored: false,
    answer: { status: 503, type: 'text/html', body: 'x' },
  });
  await tap('SYNC SESSIONS');
  await waitForText('Syncing Failed');
  expect(screen.getByText(/1 session is still on your pod/)).toBeOnTheScreen();

  await tap('RETRY');
  await waitForText('Syncing Complete');
  expect(podTest.syncedSessions.all.map(({ uploadCount }) => uploadCount)).toEqual([1, 1, 1]);
  expect(podTest.podState().completedSessions).toHaveLength(3);
  expect(reportedEvents).toContainEqual(
    expect.objectContaining({
      title: 'TrackerScreen: Sync Sessions Complete',
      properties: { syncRetries: 1 },
    }),
  );
});

it('says that a pod is still in the vest only while it records', async () => {
  await pair();
  podTest.pod.mode = RawPodMode.Active;
  await tap('REFRESH');
  await waitForText('Your pod is recording');
  await tap('REFRESH');
  await waitForText('Halvorn One Pod is still in vest');

  podTest.pod.mode = RawPodMode.Charging;
  await act(() => podTest.runTimersUntil(podTest.store.dispatch(unpairPod(podTest.pod.uuid))));
  await tap('PAIR DEVICE');
  await waitForText('Pod paired');
});
