import { createAppStore } from '@/app/createAppStore';
import { changeCurrentSession } from '@/core/session/session';
import { sleep } from '@/core/time/waiting';
import { forgetCredentials } from '@/platform/memory/credentialStore';
import { simulatedPods } from '@/platform/memory/podModule';
import { ownBrandPod } from '@/platform/pod/simulator/examplePods';
import type { SimulatedPod } from '@/platform/pod/simulator/SimulatedPods';
import { familyOf } from '@/pod/familyOf';
import { BleManager } from '@/pod/link/BleManager';
import type { RecordedSession } from '@/pod/RecordedSession';
import { stopPodWork } from '@/pod/stopPodWork';
import { player } from '../../local-server/data/accounts';
import { podsOf } from '../../local-server/Pods';
import { syncedSessionsOf } from '../../local-server/SyncedSessions';
import { startObservedServer } from '../../local-server/startObservedServer';

/** A fixed date, so that the results do not depend on when the tests run. */
const NOW = Date.UTC(2025, 9, 18, 20);

/**
 * Starts a server and signs in a player whose pod is in reach. The tests control the clock: `runTimersUntil`
 * advances it until the given work is done, while requests take their real time.
 */
export const startPodTest = async (pod: SimulatedPod = ownBrandPod(NOW)) => {
  const server = await startObservedServer();
  const { state } = server;
  jest.useFakeTimers({ now: NOW, doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] });
  const store = createAppStore();
  simulatedPods.pods = [pod];
  simulatedPods.delayMs = 1;

  const runTimersUntil = async <Result>(work: Promise<Result>) => {
    let isDone = false;
    const done = () => {
      isDone = true;
    };
    work.then(done, done);
    while (!isDone) {
      await jest.advanceTimersByTimeAsync(20);
      await new Promise(setImmediate);
    }
    return work;
  };

  const waitUntil = async (condition: () => boolean) => {
    while (!condition()) {
      await runTimersUntil(sleep(10));
    }
  };

  const signIn = (account = player) => {
    const known = state.accountOfEmail(account.email) ?? state.addAccount({ ...account });
    changeCurrentSession(state.newToken(known));
    BleManager.initBleModule();
  };

  const signOut = () => {
    changeCurrentSession(null);
    BleManager.resetBleModule();
  };

  /** The paired pod and the functions of its family. */
  const paired = () => {
    const { pairedPod } = podTest.podState();
    if (!pairedPod) {
      throw new Error('No pod is paired');
    }
    return { pairedPod, family: familyOf(pairedPod) };
  };

  signIn();
  const podTest = {
    server,
    pod,
    registeredPods: podsOf(state),
    syncedSessions: syncedSessionsOf(state),
    store,
    runTimersUntil,
    waitUntil,
    signIn,
    signOut,
    podState: () => podTest.store.getState().pod,
    startReading: () => {
      const { pairedPod, family } = paired();
      return podTest.store.dispatch(family.read(pairedPod));
    },
    startSync: (only?: RecordedSession[]) => {
      const { pairedPod, family } = paired();
      return podTest.store.dispatch(family.sync(pairedPod, { playerId: player.playerId, only }));
    },
    end: async () => {
      signOut();
      // Work on a pod can only end while the test's clock runs. This last command waits for it, and then fails.
      await runTimersUntil(podTest.store.dispatch(stopPodWork()));
      await runTimersUntil(BleManager.getBatteryLevel('', null).catch(() => {}));
      forgetCredentials();
      simulatedPods.onCommand = () => {};
      jest.useRealTimers();
      await server.close();
    },
  };
  return podTest;
};

export type PodTest = Awaited<ReturnType<typeof startPodTest>>;
