import { createAppStore } from '@/app/createAppStore';
import { loadPod, searchAndPair } from '@/pod/pairing/pairing';
import { type PodStage, startPodStage } from '@/pod/podTestSetup';
import { SET_USER_DATA } from '@/profile/userData/userDataSlice';
import { player } from '../../../local-server/data/accounts';
import { readPairedPod, syncPairedPod } from './trackerThunks';

let stage: PodStage;

/** The user opens the app on a phone of his. */
const startPhone = () => {
  const store = createAppStore();
  store.dispatch(SET_USER_DATA({ userId: player.userId, playerId: player.playerId }));
  return store;
};

beforeEach(async () => {
  stage = await startPodStage();
  stage.store = startPhone();
  await stage.pass(stage.store.dispatch(searchAndPair()));
});

afterEach(() => stage.end());

const read = () => stage.pass(stage.store.dispatch(readPairedPod()));

test('what another phone has brought to the server is not sent again', async () => {
  const otherPhone = startPhone();
  await stage.pass(otherPhone.dispatch(loadPod()));
  await stage.pass(otherPhone.dispatch(readPairedPod()));
  await stage.pass(otherPhone.dispatch(syncPairedPod(false)));

  expect(stage.podState().snapshots).toHaveLength(4);
  await stage.pass(stage.store.dispatch(syncPairedPod(false)));
  expect(stage.sessions.all.map(({ received }) => received)).toEqual([1, 1, 1]);
  expect(stage.podState()).toMatchObject({ syncedSuccessfully: true, isBusy: false });
});

test('a pod that another phone has unpaired is let go', async () => {
  stage.pods.all.length = 0;
  await read();
  expect(stage.podState()).toMatchObject({ pairedPod: null, isBusy: false });
});

test('a reading without the sessions is not taken for one without new sessions', async () => {
  const latest = `pod/${stage.pod.uuid}/latest`;
  stage.server.answerNext(latest, 500);
  expect(await read()).toMatchObject({ hasNothingNew: false, failure: 'sessionsUnread' });

  await stage.server.close();
  expect(await read()).toMatchObject({ hasNothingNew: false, failure: 'serverSilent' });
  expect(stage.podState().pairedPod).not.toBeNull();
});
