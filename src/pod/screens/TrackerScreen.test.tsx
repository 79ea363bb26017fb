import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { SceneContainer } from '@/app/scenes/SceneContainer';
import { navigationRef, router, setSceneTree } from '@/core/router/router';
import type { SceneNode } from '@/core/router/SceneNode';
import { reportedEvents } from '@/platform/memory/analyticsClient';
import { type PodStage, startPodStage } from '@/pod/podTestSetup';
import { SET_USER_DATA } from '@/profile/userData/userDataSlice';

const tree: SceneNode = {
  key: 'root',
  kind: 'stack',
  children: [
    { key: 'tracker' },
    { key: 'syncedSessions', kind: 'stack', children: [{ key: 'syncedSessionsScreen' }] },
  ],
};

let stage: PodStage;

beforeEach(async () => {
  stage = await startPodStage();
  stage.store.dispatch(SET_USER_DATA({ userId: 4101, playerId: 5101 }));
  setSceneTree(tree);
  render(
    <Provider store={stage.store}>
      <NavigationContainer ref={navigationRef}>
        <SceneContainer node={tree} />
      </NavigationContainer>
    </Provider>,
  );
});

afterEach(() => stage.end());

const MOST_STEPS = 5000;

/** Lets time fly until the text is there. */
const see = async (text: string) => {
  for (let step = 0; step < MOST_STEPS && !screen.queryByText(text); step++) {
    await act(async () => {
      await jest.advanceTimersByTimeAsync(20);
      await new Promise(setImmediate);
    });
  }
  expect(screen.getByText(text)).toBeOnTheScreen();
};

const tap = (text: string) => fireEvent.press(screen.getByText(text));

const pair = async () => {
  tap('PAIR DEVICE');
  await see('No Halvorn One Pod paired');
  tap('PAIR DEVICE');
  await see('Pod paired');
  tap('CONTINUE');
  await see('New firmware found');
  tap('NOT NOW');
  await see('4 new sessions found');
};

it('pairs a pod, brings its sessions to the server and hands them over to their set-up', async () => {
  await pair();
  tap('SYNC SESSIONS');
  await see('Syncing in progress');
  await see('Syncing Complete');
  expect(stage.sessions.all.map(({ sessionNumber }) => sessionNumber)).toEqual([7, 8, 10]);

  tap('SET UP SESSIONS');
  expect(router.currentScene()).toBe('syncedSessionsScreen');
  act(() => {
    router.pop();
  });
  await see('No new sessions found');
});

it('offers a failed sync again, and then brings what was missing', async () => {
  await pair();
  stage.sessions.faults.push(null, {
    isStored: false,
    answer: { status: 503, type: 'text/html', body: 'x' },
  });
  tap('SYNC SESSIONS');
  await see('Syncing Failed');
  expect(stage.sessions.all).toHaveLength(1);

  tap('RETRY');
  await see('Syncing Complete');
  expect(stage.sessions.all.map(({ received }) => received)).toEqual([1, 1, 1]);
  expect(reportedEvents).toContainEqual(
    expect.objectContaining({
      title: 'TrackerScreen: Sync Sessions Complete',
      properties: { syncRetries: 1 },
    }),
  );
});
