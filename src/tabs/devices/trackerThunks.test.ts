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

let stage: PodTest;

/** The user opens the app on a phone of their own. */
const startPhone = () => {
  const store = createAppStore();
  store.dispatch(SET_USER_DATA({ userId: player.userId, playerId: player.playerId }));
  return store;
};

beforeEach(async () => {
  stage = await startPodTest();
  stage.store = startPhone();
  await stage.runTimersUntil(stage.store.dispatch(searchAndPair()));
});

afterEach(() => stage.end());

const read = () => stage.runTimersUntil(stage.store.dispatch(readPairedPod()));

test('sessions that another phone has synced are not sent again', async () => {
  const otherPhone = startPhone();
  await stage.runTimersUntil(otherPhone.dispatch(loadPod()));
  await stage.runTimersUntil(otherPhone.dispatch(readPairedPod()));
  await stage.runTimersUntil(otherPhone.dispatch(syncPairedPod()));

  expect(stage.podState().snapshots).toHaveLength(4);
  await stage.runTimersUntil(stage.store.dispatch(syncPairedPod()));
  expect(stage.sessions.all.map(({ received }) => received)).toEqual([1, 1, 1]);
  expect(stage.podState()).toMatchObject({ syncedSuccessfully: true, isBusy: false });
});

test('home shows new sessions during a sync, and the calendar after it, even if the sync fails', async () => {
  const unsubscribe = refreshOnServerChanges(stage.store);
  // The pod has recorded more since it was read.
  jest.setSystemTime(Date.now() + 3 * MILLIS_IN_DAY);
  stage.pod.recordings.push(recording(11, Date.now() - MILLIS_IN_DAY, 60));
  for (const { startedAt } of stage.pod.recordings) {
    await stage.runTimersUntil(
      stage.store.dispatch(loadCardsForDay(player.playerId, wallClockOf(startedAt))),
    );
  }
  const timesAsked = () => stage.server.requestsTo(SESSION_LATEST({ playerId: player.playerId })).length;
  let askedWhileBusy = 0;
  stage.store.subscribe(() => {
    askedWhileBusy = stage.podState().isBusy ? timesAsked() : askedWhileBusy;
  });

  const refused = { status: 400, type: 'application/json', body: '{}' };
  stage.sessions.faults.push(null, { isStored: false, answer: refused });
  await stage.runTimersUntil(stage.store.dispatch(syncPairedPod()));
  expect(stage.podState().syncedSuccessfully).toBe(false);
  expect(askedWhileBusy).toBeGreaterThan(0);

  await stage.runTimersUntil(sleep(5000));
  expect(timesAsked()).toBeGreaterThan(askedWhileBusy);
  const cards = Object.values(stage.store.getState().calendar.dayCards).flatMap((day) => day.cards);
  expect(cards.map(({ sessionId }) => sessionId)).toEqual(
    expect.arrayContaining(stage.sessions.all.map(({ sessionId }) => sessionId)),
  );
  unsubscribe();
});

test('a pod that another phone has unpaired is let go, and the player learns why', async () => {
  stage.pods.all.length = 0;
  await read();
  expect(stage.podState()).toMatchObject({ pairedPod: null, isBusy: false, noPodReason: 'notYours' });
});

test('a pod that another phone has replaced makes room for the new one', async () => {
  stage.pods.all.length = 0;
  stage.pods.register({ ...earlierBrandPod(Date.now()), userId: player.userId, bleAddress: '' });
  await read();
  expect(stage.podState()).toMatchObject({ pairedPod: { localName: 'TAV-POD-2210' }, noPodReason: null });
});

test('a pod that could not be read without a network is read once the network is back', async () => {
  const serverUrl = BASE_URL;
  setApiBaseUrl('http://127.0.0.1:9/api');
  await read();
  expect(stage.podState()).toMatchObject({ trouble: 'network' });

  setApiBaseUrl(serverUrl);
  await stage.runTimersUntil(stage.store.dispatch(checkPodAgain()));
  expect(stage.podState()).toMatchObject({ snapshots: { length: 4 }, trouble: null });
});

test('a newer pod is not asked for its sessions when the network is back, since it may be recording a match', async () => {
  const uuid = 'ORB-731';
  orbaniApi.pods = [newerPod()];
  stage.pods.all.length = 0;
  stage.pods.register({
    uuid,
    userId: player.userId,
    bleAddress: '',
    localName: uuid,
    deviceType: DeviceType.K5,
  });
  stage.store = startPhone();
  await stage.runTimersUntil(stage.store.dispatch(loadPod()));
  const serverUrl = BASE_URL;
  setApiBaseUrl('http://127.0.0.1:9/api');
  await stage.runTimersUntil(stage.store.dispatch(listPairedPodsSessions()));
  await stage.runTimersUntil(sleep(1000));
  expect(stage.podState().trouble).toBe('network');

  setApiBaseUrl(serverUrl);
  const changeMode = jest.spyOn(orbaniApi, 'setPassThroughOn');
  await stage.runTimersUntil(stage.store.dispatch(checkPodAgain()));
  expect(stage.podState()).toMatchObject({ trouble: null, podMode: PodMode.Standby });
  expect(changeMode).not.toHaveBeenCalled();
});

test('a sync that fails without a network keeps the days that the phone has stored', async () => {
  const serverUrl = BASE_URL;
  const today = getToday();
  await stage.runTimersUntil(stage.store.dispatch(loadCardsForDay(player.playerId, today)));
  setApiBaseUrl('http://127.0.0.1:9/api');
  await stage.runTimersUntil(stage.store.dispatch(syncPairedPod()));
  await stage.runTimersUntil(sleep(1000));
  expect(stage.podState()).toMatchObject({ syncedSuccessfully: false, trouble: 'network' });
  expect(await getCachedAnswer(cardsPathOf(player.playerId, today))).not.toBeNull();
  setApiBaseUrl(serverUrl);
});

test('an update that failed without a network leaves no error message once the network is back', async () => {
  const serverUrl = BASE_URL;
  await read();
  setApiBaseUrl('http://127.0.0.1:9/api');
  await stage.runTimersUntil(stage.store.dispatch(updatePairedPod()));
  expect(stage.podState()).toMatchObject({ firmwareUpdatedSuccessfully: false, trouble: 'network' });

  setApiBaseUrl(serverUrl);
  await stage.runTimersUntil(stage.store.dispatch(checkPodAgain()));
  expect(stage.podState()).toMatchObject({ firmwareUpdatedSuccessfully: null, trouble: null });
});

test('the tracker does not offer to set up a session that was set up or deleted in the calendar', async () => {
  await stage.runTimersUntil(stage.store.dispatch(syncPairedPod()));
  const synced = stage.podState().completedSessions ?? [];
  expect(synced).toHaveLength(3);
  for (const sessionId of synced) {
    await stage.runTimersUntil(stage.store.dispatch(announceChange({ subject: 'sessions', sessionId })));
  }
  expect(stage.podState()).toMatchObject({ completedSessions: [], sessionSetup: true });
});

test('setting up one session of several does not show the finished sync again', async () => {
  await stage.runTimersUntil(stage.store.dispatch(syncPairedPod()));
  const [sessionId] = stage.podState().completedSessions ?? [];
  await stage.runTimersUntil(stage.store.dispatch(dismissFinishedSync()));
  await stage.runTimersUntil(stage.store.dispatch(announceChange({ subject: 'sessions', sessionId })));
  expect(stage.podState()).toMatchObject({ completedSessions: { length: 2 }, sessionSetup: true });
});

test('a pod whose sessions could not be checked is not said to have no new ones', async () => {
  const latest = LAST_UPLOADED({ mpuId: stage.pod.uuid });
  stage.store.dispatch(SNAPSHOTS_RECEIVED([]));
  stage.server.answerNext(latest, 500);
  expect(await read()).toMatchObject({ hasNothingNew: false });
  expect(stage.podState()).toMatchObject({ snapshots: null, trouble: 'server' });

  await stage.server.close();
  expect(await read()).toMatchObject({ hasNothingNew: false });
  expect(stage.podState().trouble).toBe('network');
  expect(stage.podState().pairedPod).not.toBeNull();
});

test('a pod that could not be loaded is loaded later', async () => {
  stage.store = startPhone();
  stage.server.answerNext(POD, 500);
  await stage.runTimersUntil(stage.store.dispatch(loadPod()));
  expect(stage.podState()).toMatchObject({ pairedPod: null, noPodReason: 'server' });

  stage.store.dispatch(loadMissingPod());
  await stage.runTimersUntil(sleep(5000));
  expect(stage.podState()).toMatchObject({ pairedPod: { uuid: stage.pod.uuid }, noPodReason: null });
});

test('a pod in airplane mode stays in it until it answers', async () => {
  stage.store.dispatch(FLIGHT_MODE_UPDATED(true));
  stage.pod.isInFlightMode = true;
  await read();
  const path = UPDATE_FLIGHT_MODE({ mpuId: stage.pod.uuid });
  expect(stage.podState().pairedPod?.isFlightMode).toBe(true);
  expect(stage.server.requestsTo(path)).toHaveLength(0);

  stage.pod.isInFlightMode = false;
  await read();
  expect(stage.podState().pairedPod?.isFlightMode).toBe(false);
});

test('new firmware is offered as soon as the pod has been read, or not at all', async () => {
  const isOffered = () => stage.podState().canShowFirmwareUpdateAvailable;
  await read();
  expect(isOffered()).toBe(true);

  stage.store.dispatch(HIDE_FIRMWARE_UPDATE());
  stage.server.answerNext(FIRMWARE_LATEST_VERSION, 'late');
  await read();
  await stage.runTimersUntil(sleep(30_000));
  expect(isOffered()).toBe(false);
});

test('a pairing without a network does not blame the pod', async () => {
  stage.store = startPhone();
  simulatedPods.pods = [];
  stage.pods.all.length = 0;
  await stage.runTimersUntil(stage.store.dispatch(pairFromTracker()));
  expect(stage.podState()).toMatchObject({ podPairedSuccessfully: false, trouble: 'notFound' });

  await stage.server.close();
  await stage.runTimersUntil(stage.store.dispatch(pairFromTracker()));
  expect(stage.podState()).toMatchObject({ podPairedSuccessfully: false, trouble: 'network' });
});
