import type { AppThunk } from '@/core/store/AppThunk';
import { simulatedPods } from '@/platform/memory/podModule';
import { recording } from '@/platform/pod/simulator/examplePods';
import { credentialStore } from '@/platform/storage/credentialStore';
import { type PodTest, startPodTest } from '@/pod/podTestSetup';
import type { PodSnapshot } from '@/pod/RecordedSession';
import type { ComparedPodList } from '@/pod/upload/podList';
import { player } from '../../../local-server/data/accounts';
import { listClassicPod } from './sessionListing';

let podTest: PodTest;

beforeEach(async () => {
  podTest = await startPodTest();
  podTest.registeredPods.register({ ...podTest.pod, userId: player.userId, bleAddress: '' });
});

afterEach(async () => {
  jest.restoreAllMocks();
  simulatedPods.alterList = (entries) => entries;
  await podTest.end();
});

const list =
  (): AppThunk<Promise<ComparedPodList<PodSnapshot>>> =>
  (_dispatch, _getState, { api }) =>
    listClassicPod(api, podTest.pod);

const numbers = async (among: 'newSessions' | 'recorded' = 'newSessions') =>
  (await podTest.runTimersUntil(podTest.store.dispatch(list())))[among].map(
    ({ sessionNumber }) => sessionNumber,
  );

test('lists the sessions that the server lacks or asks for again, oldest first', async () => {
  podTest.pod.recordings = [14, 7, 8, 12, 13].map((number) => recording(number, 1_700_000_000_000, 5));
  podTest.syncedSessions.addNumber(podTest.pod.uuid, 12);
  Object.assign(podTest.registeredPods.all[0] ?? {}, { sessionsToForceUpload: [7] });

  expect(await numbers()).toEqual([7, 13, 14]);
  expect(await numbers('recorded')).toEqual([7, 8, 12, 13, 14]);
});

test('lists the sessions that an earlier version of the app has noted as missed', async () => {
  podTest.pod.recordings = [7, 8, 9, 10].map((number) => recording(number, 1_700_000_000_000, 5));
  podTest.syncedSessions.addNumber(podTest.pod.uuid, 10);
  await credentialStore.set(`missedSessions_${player.userId}_${podTest.pod.uuid}`, '1-7,9');

  expect(await numbers()).toEqual([7, 9]);
});

test.each(['number', 'position'])(
  'lists more sessions than one page holds, from a pod that takes the start of a page as a %s',
  async (start) => {
    const { getSnapshots } = simulatedPods.commands;
    if (start === 'position') {
      jest
        .spyOn(simulatedPods.commands, 'getSnapshots')
        .mockImplementation(async (uuid, localName, position, count) => {
          const page = (await getSnapshots(uuid, localName, 0, 1000))?.slice(position, position + count);
          return page?.length ? page : Promise.reject(new Error('No such position'));
        });
    }
    // Each full page lacks a folder, and the last page is short.
    podTest.pod.recordings = Array.from({ length: 748 }, (_, index) =>
      recording(index + 501, 1_700_000_000_000, 5),
    );
    simulatedPods.alterList = (entries) => entries.filter((_, index) => index !== 100);
    podTest.syncedSessions.addNumber(podTest.pod.uuid, 1246);
    expect(await numbers()).toEqual([1247, 1248]);
  },
);

test('accepts a page that is not quite full as the whole list if the pod does not answer the request for the next page', async () => {
  const { getSnapshots } = simulatedPods.commands;
  jest
    .spyOn(simulatedPods.commands, 'getSnapshots')
    .mockImplementation((uuid, localName, start, count) =>
      start > 0 ? Promise.reject(new Error('No such start')) : getSnapshots(uuid, localName, start, count),
    );
  podTest.pod.recordings = Array.from({ length: 248 }, (_, index) =>
    recording(index + 1, 1_700_000_000_000, 5),
  );
  podTest.syncedSessions.addNumber(podTest.pod.uuid, 246);
  expect(await numbers()).toEqual([247, 248]);
});

test('fails when the pod or the server does not answer, instead of finding nothing new', async () => {
  podTest.pod.isOn = false;
  await expect(numbers()).rejects.toThrow('No Snapshots Found - Past retry attempts');

  podTest.pod.isOn = true;
  podTest.server.answerNext(`pod/${podTest.pod.uuid}/latest`, 500);
  await expect(numbers()).rejects.toThrow('500');
});
