import { createAppStore } from '@/app/createAppStore';
import { loadCardsForDay } from '@/calendar/days';
import { cardsPathOf } from '@/calendar/loading/fetchDayCards';
import { announceChange } from '@/core/api/changes/change';
import {
  FIRMWARE_LATEST_VERSION,
  LAST_UPLOADED,
  POD,
  SESSION_LATEST,
  UPDATE_FLIGHT_MODE,
} from '@/core/api/endpoints';
import { getCachedAnswer } from '@/core/api/offlineCache';
import { BASE_URL, setApiBaseUrl } from '@/core/serverAddress/baseUrl';
import { getToday, MILLIS_IN_DAY, wallClockOf } from '@/core/time/time';
import { sleep } from '@/core/time/waiting';
import { SET_USER_DATA } from '@/core/user/userDataSlice';
import { orbaniApi } from '@/platform/memory/orbaniApi';
import { simulatedPods } from '@/platform/memory/podModule';
import { earlierBrandPod, recording } from '@/platform/pod/simulator/examplePods';
import { newerPod } from '@/platform/pod/simulator/SimulatedNewerPods';
import { PodMode } from '@/pod/PodMode';
import { DeviceType } from '@/pod/PodRecord';
import { loadPod, searchAndPair } from '@/pod/pairing/pairing';
import { FLIGHT_MODE_UPDATED, HIDE_FIRMWARE_UPDATE, SNAPSHOTS_RECEIVED } from '@/pod/podActions';
import { type PodTest, startPodTest } from '@/pod/podTestSetup';
import { player } from '../../../local-server/data/accounts';
import { refreshOnServerChanges } from '../../../scripts/jest/refreshOnServerChanges';
import { UNREACHABLE_SERVER } from '../../../scripts/jest/unreachableServer';
import {
  checkPodAgain,
  dismissFinishedSync,
  listPairedPodsSessions,
  loadMissingPod,
  pairFromTracker,
  readPairedPod,
  syncPairedPod,
  updatePairedPod,
} from './trackerThunks';

let podTest: PodTest;

/** The user opens the app on a phone of their own. */
const startPhone = () => {
  const store = createAppStore();
  store.dispatch(SET_USER_DATA({ userId: player.userId, playerId: player.playerId }));
  return store;
};

beforeEach(async () => {
  podTest = await startPodTest();
  podTest.store = startPhone();
  await podTest.runTimersUntil(podTest.store.dispatch(searchAndPair()));
});

afterEach(() => podTest.end());

const read = () => podTest.runTimersUntil(podTest.store.dispatch(readPairedPod()));

test('sessions that another phone has synced are not sent again', async () => {
  const otherPhone = startPhone();
  await podTest.runTimersUntil(otherPhone.dispatch(loadPod()));
  await podTest.runTimersUntil(otherPhone.dispatch(readPairedPod()));
  await podTest.runTimersUntil(otherPhone.dispatch(syncPairedPod()));

  expect(podTest.podState().snapshots).toHaveLength(4);
  await podTest.runTimersUntil(podTest.store.dispatch(syncPairedPod()));
  expect(podTest.syncedSessions.all.map(({ uploadCount }) => uploadCount)).toEqual([1, 1, 1]);
  expect(podTest.podState()).toMatchObject({ syncedSuccessfully: true, isBusy: false });
});

test('home shows new sessions during a sync, and the calendar after it, even if the sync fails', async () => {
  const unsubscribe = refreshOnServerChanges(podTest.store);
  // The pod has recorded more since it was read.
  jest.setSystemTime(Date.now() + 3 * MILLIS_IN_DAY);
  podTest.pod.recordings.push(recording(11, Date.now() - MILLIS_IN_DAY, 60));
  for (const { startedAt } of podTest.pod.recordings) {
    await podTest.runTimersUntil(
      podTest.store.dispatch(loadCardsForDay(player.playerId, wallClockOf(startedAt))),
    );
  }
  const requestCount = () => podTest.server.requestsTo(SESSION_LATEST({ playerId: player.playerId })).length;
  let requestCountWhileBusy = 0;
  podTest.store.subscribe(() => {
    requestCountWhileBusy = podTest.podState().isBusy ? requestCount() : requestCountWhileBusy;
  });

  const refused = { status: 400, type: 'application/json', body: '{}' };
  podTest.syncedSessions.faults.push(null, { isStored: false, answer: refused });
  await podTest.runTimersUntil(podTest.store.dispatch(syncPairedPod()));
  expect(podTest.podState().syncedSuccessfully).toBe(false);
  expect(requestCountWhileBusy).toBeGreaterThan(0);

  await podTest.runTimersUntil(sleep(5000));
  expect(requestCount()).toBeGreaterThan(requestCountWhileBusy);
  const cards = Object.values(podTest.store.getState().calendar.dayCards).flatMap((day) => day.cards);
  expect(cards.map(({ sessionId }) => sessionId)).toEqual(
    expect.arrayContaining(podTest.syncedSessions.all.map(({ sessionId }) => sessionId)),
  );
  unsubscribe();
});

test('a pod that another phone has unpaired is forgotten, and the player learns why', async () => {
  podTest.registeredPods.all.length = 0;
  await read();
  expect(podTest.podState()).toMatchObject({ pairedPod: null, isBusy: false, noPodReason: 'notYours' });
});

test('a pod that another phone has replaced is replaced on this phone too', async () => {
  podTest.registeredPods.all.length = 0;
  podTest.registeredPods.register({ ...earlierBrandPod(Date.now()), userId: player.userId, bleAddress: '' });
  await read();
  expect(podTest.podState()).toMatchObject({ pairedPod: { localName: 'TAV-POD-2210' }, noPodReason: null });
});

test('a pod that could not be read without a network is read once the network is back', async () => {
  const serverUrl = BASE_URL;
  setApiBaseUrl(UNREACHABLE_SERVER);
  await read();
  expect(podTest.podState()).toMatchObject({ failureReason: 'network' });

  setApiBaseUrl(serverUrl);
  await podTest.runTimersUntil(podTest.store.dispatch(checkPodAgain()));
  expect(podTest.podState()).toMatchObject({ snapshots: { length: 4 }, failureReason: null });
});

test('a newer pod is not asked for its sessions when the network is back, since it may be recording a match', async () => {
  const uuid = 'ORB-731';
  orbaniApi.pods = [newerPod()];
  podTest.registeredPods.all.length = 0;
  podTest.registeredPods.register({
    uuid,
    userId: player.userId,
    bleAddress: '',
    localName: uuid,
    deviceType: DeviceType.K5,
  });
  podTest.store = startPhone();
  await podTest.runTimersUntil(podTest.store.dispatch(loadPod()));
  const serverUrl = BASE_URL;
  setApiBaseUrl(UNREACHABLE_SERVER);
  await podTest.runTimersUntil(podTest.store.dispatch(listPairedPodsSessions()));
  await podTest.runTimersUntil(sleep(1000));
  expect(podTest.podState().failureReason).toBe('network');

  setApiBaseUrl(serverUrl);
  const changeMode = jest.spyOn(orbaniApi, 'setPassThroughOn');
  await podTest.runTimersUntil(podTest.store.dispatch(checkPodAgain()));
  expect(podTest.podState()).toMatchObject({ failureReason: null, podMode: PodMode.Standby });
  expect(changeMode).not.toHaveBeenCalled();
});

test('a sync that fails without a network keeps the days that the phone has stored', async () => {
  const serverUrl = BASE_URL;
  const today = getToday();
  await podTest.runTimersUntil(podTest.store.dispatch(loadCardsForDay(player.playerId, today)));
  setApiBaseUrl(UNREACHABLE_SERVER);
  await podTest.runTimersUntil(podTest.store.dispatch(syncPairedPod()));
  await podTest.runTimersUntil(sleep(1000));
  expect(podTest.podState()).toMatchObject({ syncedSuccessfully: false, failureReason: 'network' });
  expect(await getCachedAnswer(cardsPathOf(player.playerId, today))).not.toBeNull();
  setApiBaseUrl(serverUrl);
});

test('an update that failed without a network leaves no error message once the network is back', async () => {
  const serverUrl = BASE_URL;
  await read();
  setApiBaseUrl(UNREACHABLE_SERVER);
  await podTest.runTimersUntil(podTest.store.dispatch(updatePairedPod()));
  expect(podTest.podState()).toMatchObject({ firmwareUpdatedSuccessfully: false, failureReason: 'network' });

  setApiBaseUrl(serverUrl);
  await podTest.runTimersUntil(podTest.store.dispatch(checkPodAgain()));
  expect(podTest.podState()).toMatchObject({ firmwareUpdatedSuccessfully: null, failureReason: null });
});

test('the tracker does not offer to set up a session that was set up or deleted in the calendar', async () => {
  await podTest.runTimersUntil(podTest.store.dispatch(syncPairedPod()));
  const synced = podTest.podState().completedSessions ?? [];
  expect(synced).toHaveLength(3);
  for (const sessionId of synced) {
    await podTest.runTimersUntil(podTest.store.dispatch(announceChange({ subject: 'sessions', sessionId })));
  }
  expect(podTest.podState()).toMatchObject({ completedSessions: [], sessionSetup: true });
});

test('setting up one session of several does not show the finished sync again', async () => {
  await podTest.runTimersUntil(podTest.store.dispatch(syncPairedPod()));
  const [sessionId] = podTest.podState().completedSessions ?? [];
  await podTest.runTimersUntil(podTest.store.dispatch(dismissFinishedSync()));
  await podTest.runTimersUntil(podTest.store.dispatch(announceChange({ subject: 'sessions', sessionId })));
  expect(podTest.podState()).toMatchObject({ completedSessions: { length: 2 }, sessionSetup: true });
});

test('if the sessions of a pod cannot be checked, the player is not told that there are no new ones', async () => {
  const latest = LAST_UPLOADED({ mpuId: podTest.pod.uuid });
  podTest.store.dispatch(SNAPSHOTS_RECEIVED([]));
  podTest.server.answerNext(latest, 500);
  expect(await read()).toMatchObject({ hasNothingNew: false });
  expect(podTest.podState()).toMatchObject({ snapshots: null, failureReason: 'server' });

  await podTest.server.close();
  expect(await read()).toMatchObject({ hasNothingNew: false });
  expect(podTest.podState().failureReason).toBe('network');
  expect(podTest.podState().pairedPod).not.toBeNull();
});

test('a pod that could not be loaded is loaded later', async () => {
  podTest.store = startPhone();
  podTest.server.answerNext(POD, 500);
  await podTest.runTimersUntil(podTest.store.dispatch(loadPod()));
  expect(podTest.podState()).toMatchObject({ pairedPod: null, noPodReason: 'server' });

  podTest.store.dispatch(loadMissingPod());
  await podTest.runTimersUntil(sleep(5000));
  expect(podTest.podState()).toMatchObject({ pairedPod: { uuid: podTest.pod.uuid }, noPodReason: null });
});

test('a pod in airplane mode stays in it until it answers', async () => {
  podTest.store.dispatch(FLIGHT_MODE_UPDATED(true));
  podTest.pod.isInFlightMode = true;
  await read();
  const path = UPDATE_FLIGHT_MODE({ mpuId: podTest.pod.uuid });
  expect(podTest.podState().pairedPod?.isFlightMode).toBe(true);
  expect(podTest.server.requestsTo(path)).toHaveLength(0);

  podTest.pod.isInFlightMode = false;
  await read();
  expect(podTest.podState().pairedPod?.isFlightMode).toBe(false);
});

test('new firmware is offered as soon as the pod has been read, or not at all', async () => {
  const isOffered = () => podTest.podState().canShowFirmwareUpdateAvailable;
  await read();
  expect(isOffered()).toBe(true);

  podTest.store.dispatch(HIDE_FIRMWARE_UPDATE());
  podTest.server.answerNext(FIRMWARE_LATEST_VERSION, 'late');
  await read();
  await podTest.runTimersUntil(sleep(30_000));
  expect(isOffered()).toBe(false);
});

test('a player whose pairing fails learns whether the pod was not found or the network was missing', async () => {
  podTest.store = startPhone();
  simulatedPods.pods = [];
  podTest.registeredPods.all.length = 0;
  await podTest.runTimersUntil(podTest.store.dispatch(pairFromTracker()));
  expect(podTest.podState()).toMatchObject({ podPairedSuccessfully: false, failureReason: 'notFound' });

  await podTest.server.close();
  await podTest.runTimersUntil(podTest.store.dispatch(pairFromTracker()));
  expect(podTest.podState()).toMatchObject({ podPairedSuccessfully: false, failureReason: 'network' });
});
