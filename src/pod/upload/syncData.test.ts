import { createAppStore } from '@/app/createAppStore';
import { GET_UNSET_SESSIONS, SESSION_UPLOAD } from '@/core/api/endpoints';
import { MILLIS_IN_DAY, MILLIS_IN_WEEK } from '@/core/time/time';
import { simulatedPods } from '@/platform/memory/podModule';
import { rawFile } from '@/platform/memory/rawFile';
import { podTimeToMs } from '@/platform/pod/podTime';
import { recording } from '@/platform/pod/simulator/examplePods';
import * as screenAwake from '@/platform/screen/screenAwake';
import { credentialStore } from '@/platform/storage/credentialStore';
import { loadPod, searchAndPair } from '@/pod/pairing/pairing';
import { type PodTest, startPodTest } from '@/pod/podTestSetup';
import { liveCoach, player } from '../../../local-server/data/accounts';
import type { UploadFault } from '../../../local-server/SyncedSessions';
import { syncProgressAt } from './syncProgress';

let podTest: PodTest;
let commands: string[];
let allowSleep: jest.SpyInstance;

beforeEach(async () => {
  allowSleep = jest.spyOn(screenAwake, 'allowScreenToSleep');
  podTest = await startPodTest();
  await podTest.runTimersUntil(podTest.store.dispatch(searchAndPair()));
  commands = [];
  simulatedPods.onCommand = (name) => commands.push(name);
});

afterEach(() => podTest.end());

const sync = () => podTest.runTimersUntil(podTest.startSync());

const recorded = () => podTest.pod.recordings.filter(({ emptyAnswers }) => emptyAnswers === 0);

/** The size of the header of a pod's file. */
const HEADER_SIZE = 64;

/** Checks that every session is on the server: complete, once, and under the player who ran it. */
const expectAllSynced = () => {
  const expected = recorded().map(({ sessionNumber, startedAt, size }) =>
    expect.objectContaining({
      userId: player.userId,
      sessionNumber,
      startedAt,
      size: HEADER_SIZE + size,
      uploadCount: 1,
    }),
  );
  expect(podTest.syncedSessions.all).toHaveLength(expected.length);
  expect(podTest.syncedSessions.all).toEqual(expect.arrayContaining(expected));
  expect(podTest.podState()).toMatchObject({ syncedSuccessfully: true, progress: 100, isBusy: false });
  // The screen stays on as long as the sync takes.
  expect(allowSleep.mock.calls.slice(-2)).toEqual([[false], [true]]);
};

test('uploads every session and keeps its progress in the store', async () => {
  const progress: number[] = [];
  podTest.store.subscribe(() => progress.push(podTest.podState().progress));

  await sync();

  expectAllSynced();
  expect(podTest.podState().completedSessions).toEqual([1001, 1002, 1003]);
  expect(progress).toEqual([...progress].sort((a, b) => a - b));
  expect(commands.slice(-2)).toEqual(['resetPod', 'setLedState']);
  // The session that the pod reported as empty five times is not requested again.
  expect(podTest.syncedSessions.lastNumberOf(podTest.pod.uuid)).toBe(10);
  const syncingDays = Object.values(podTest.store.getState().calendar.sessionDays).filter(
    (day) => day.isSyncing,
  );
  expect(syncingDays).toEqual([]);
});

test("a phone's clock that is set back during a sync delays neither the sync nor its progress", async () => {
  simulatedPods.onCommand = (name) => {
    commands.push(name);
    if (name === 'getSession' && commands.filter((command) => command === name).length === 2) {
      jest.setSystemTime(Date.now() - 3_600_000);
    }
  };
  const progress = new Set<number>();
  podTest.store.subscribe(() => progress.add(podTest.podState().progress));
  simulatedPods.delayMs = 100;

  await sync();

  expectAllSynced();
  expect([...progress].filter((percent) => percent > 50 && percent < 99).length).toBeGreaterThan(10);
});

const page = { status: 200, type: 'text/html', body: '<!DOCTYPE html><title>Free Wi-Fi</title>' };
const json = (status: number, body: string) => ({ status, type: 'application/json', body });

const uploadFaults: Record<string, UploadFault> = {
  'the connection breaks before the file has arrived': { isStored: false },
  'the token no longer counts': { isStored: false, answer: json(401, '{"message":"x"}') },
  'the server fails': { isStored: false, answer: json(500, '{"sessionId":77}') },
  'the server cannot read the file': { isStored: false, answer: json(400, '{"message":"x"}') },
  'a hotspot answers': { isStored: false, answer: page },
  'nothing is answered': { isStored: false, answer: json(200, '') },
  'nonsense is answered': { isStored: false, answer: json(200, 'OK') },
  'no session is named': { isStored: false, answer: json(200, '{}') },
};

describe.each(Object.entries(uploadFaults))('when %s', (_about, fault) => {
  test.each([0, 1, 2])('at upload %i, the next sync uploads the rest', async (position) => {
    podTest.syncedSessions.faults.push(...Array(position).fill(null), fault);

    await sync();
    expect(podTest.podState()).toMatchObject({
      syncedSuccessfully: false,
      completedSessions: null,
      isBusy: false,
    });
    expect(commands).not.toContain('resetPod');

    await sync();
    expectAllSynced();
  });
});

/** Lets the pod break off while it sends the sessions that the test names. */
const breakOffAt = (isBroken: (read: number) => boolean) => {
  let reads = 0;
  simulatedPods.onCommand = (name) => {
    commands.push(name);
    if (name === 'getSession') {
      isBroken(reads) ? podTest.pod.faults.add('interruptedRead') : podTest.pod.faults.clear();
      reads += 1;
    }
  };
};

describe('a session that cannot be uploaded does not block the others', () => {
  const expectOneLeft = (sessionNumber: number) => {
    expect(podTest.syncedSessions.all).toHaveLength(2);
    expect(podTest.podState()).toMatchObject({
      syncedSuccessfully: false,
      failureReason: 'sessions',
      snapshots: [{ sessionNumber }],
    });
    expect(commands).not.toContain('resetPod');
  };

  test('when the server cannot receive it', async () => {
    podTest.syncedSessions.faults.push({ isStored: false, answer: json(500, '') });
    await sync();
    expectOneLeft(7);

    await podTest.runTimersUntil(podTest.startReading());
    expect(podTest.podState().snapshots).toMatchObject([{ sessionNumber: 7 }]);
  });

  test('when the pod cannot send it', async () => {
    breakOffAt((read) => read === 1);
    await sync();
    expectOneLeft(8);
  });

  test('when the pod stops answering: that sync ends, but the next one starts with the others', async () => {
    podTest.pod.faults.add('silentRead');
    await sync();
    expect(podTest.podState()).toMatchObject({ syncedSuccessfully: false, failureReason: 'sessions' });
    expect(commands.filter((name) => name === 'getSession')).toHaveLength(1);

    podTest.pod.faults.clear();
    await sync();
    expect(podTest.syncedSessions.all.map(({ sessionNumber }) => sessionNumber)).toEqual([8, 10, 7]);
  });
});

test('a session does not block the others for ever if the pod gets out of reach each time it sends that session', async () => {
  const { getSession } = simulatedPods.commands;
  const reading = jest.spyOn(simulatedPods.commands, 'getSession').mockImplementation((...request) => {
    if (request[2] === 7) {
      podTest.pod.faults.add('outOfRange');
    }
    return getSession(...request);
  });
  for (let attempt = 0; attempt < 3; attempt++) {
    await sync();
    expect(podTest.podState().syncedSuccessfully).toBe(false);
    podTest.pod.faults.clear();
  }
  expect(podTest.syncedSessions.all.map(({ sessionNumber }) => sessionNumber)).toEqual([8, 10]);

  reading.mockRestore();
  await sync();
  expectAllSynced();
});

const withoutLength = (entries: unknown[]) =>
  entries.map((entry, position) =>
    position === 1 ? Object.assign({}, entry, { estimatedNumMessages: 0 }) : entry,
  );

describe('a list that', () => {
  const alterLists = (alter: (entries: unknown[], list: number) => unknown[]) => {
    let lists = 0;
    jest.spyOn(simulatedPods, 'alterList').mockImplementation((entries) => {
      lists += 1;
      return alter(entries, lists);
    });
  };

  afterEach(() => jest.restoreAllMocks());

  test.each([1, 2, 3])('is empty once, as number %i, hides no session', async (emptyList) => {
    alterLists((entries, list) => (list === emptyList ? [] : entries));
    await sync();
    expectAllSynced();
  });

  test('is too short after a restart hides no session for long', async () => {
    podTest.store = createAppStore();
    await podTest.runTimersUntil(podTest.store.dispatch(loadPod()));
    alterLists((entries, list) => (list === 1 ? entries.slice(-1) : entries));
    await sync();
    expectAllSynced();
  });

  test('lacks a session each time fails the first sync; after the second one the session counts as gone', async () => {
    alterLists((entries) => entries.slice(1));
    await sync();
    expect(podTest.podState()).toMatchObject({
      syncedSuccessfully: false,
      failureReason: 'sessions',
      snapshots: [{ sessionNumber: 7 }],
    });
    expect(commands).not.toContain('resetPod');

    await sync();
    expect(podTest.podState()).toMatchObject({ syncedSuccessfully: true, snapshots: [] });
    expect(commands).toContain('resetPod');
  });

  test.each([
    { times: 1, others: 'arrive', offered: [8] },
    { times: 2, others: 'arrive', offered: [8] },
    { times: 2, others: 'fail', offered: [7, 8] },
  ])(
    'gives no length for a session $times times, while the other sessions $others, does not make it count as empty',
    async ({ times, others, offered }) => {
      Object.assign(podTest.pod.recordings[1] ?? {}, { emptyAnswers: 5 });
      alterLists((entries, list) => (list <= times ? withoutLength(entries) : entries));
      if (others === 'fail') {
        podTest.syncedSessions.faults.push({ isStored: false, answer: json(500, '') });
      }
      await sync();
      podTest.store = createAppStore();
      await podTest.runTimersUntil(podTest.store.dispatch(loadPod()));
      await podTest.runTimersUntil(podTest.startReading());
      expect(podTest.podState().snapshots).toMatchObject(offered.map((sessionNumber) => ({ sessionNumber })));
      await sync();
      expectAllSynced();
    },
  );

  test('lacks a session that the pod has listed since the last reading fails the sync, and the pod is not reset', async () => {
    const lacking = (entries: unknown[]) => entries.toSpliced(1, 1);
    alterLists(lacking);
    await podTest.runTimersUntil(podTest.startReading());
    Object.assign(podTest.pod.recordings[1] ?? {}, { emptyAnswers: 5 });
    alterLists((entries, list) => [withoutLength, () => entries][list - 1]?.(entries) ?? lacking(entries));
    await sync();
    expect(podTest.podState().syncedSuccessfully).toBe(false);
    expect(commands).not.toContain('resetPod');
  });

  test('has a damaged entry blocks no other session, and the pod is not reset until the entry can be read', async () => {
    const clockAhead = { startedAt: Date.now() + MILLIS_IN_DAY };
    Object.assign(podTest.pod.recordings[1] ?? {}, clockAhead);
    alterLists((entries) => entries.map((entry, position) => (position === 1 ? {} : entry)));
    for (let attempt = 0; attempt < 2; attempt++) {
      await sync();
      expect(podTest.podState()).toMatchObject({
        syncedSuccessfully: false,
        failureReason: 'sessions',
        snapshots: [{ sessionNumber: 8 }],
        arrivedSessions: [1001, 1002],
      });
    }
    expect(commands).not.toContain('resetPod');

    jest.restoreAllMocks();
    await podTest.runTimersUntil(podTest.startReading());
    expect(podTest.podState().snapshots).toMatchObject([{ sessionNumber: 8 }]);
    await sync();
    expectAllSynced();
  });
});

test("a sync that fails because the phone's storage is full reports that as the cause", async () => {
  podTest.pod.faults.add('interruptedRead');
  const space = jest.spyOn(rawFile, 'freeSpace').mockResolvedValue(1_000_000);
  await sync();
  expect(podTest.podState()).toMatchObject({ syncedSuccessfully: false, failureReason: 'phoneFull' });
  space.mockRestore();
});

test('a session that failed once is not sent a third time when the answer to the second upload got lost', async () => {
  // The server reports starts in the player's local time, here two hours behind UTC.
  const offset = jest.spyOn(Date.prototype, 'getTimezoneOffset').mockReturnValue(120);
  podTest.syncedSessions.faults.push({ isStored: false, answer: json(500, '') });
  await sync();
  podTest.syncedSessions.faults.push({ isStored: true });
  await sync();
  expectAllSynced();
  offset.mockRestore();
});

test('a sync succeeds even if the server keeps asking for a session that it has received', async () => {
  Object.assign(podTest.registeredPods.all[0] ?? {}, { sessionsToForceUpload: [7] });
  await sync();
  expectAllSynced();
  expect(commands).toContain('resetPod');
});

test('a session stays offered if the server answered its upload with an error, even if the server counts it', async () => {
  podTest.syncedSessions.faults.push(null, null, { isStored: true, answer: json(500, '') });
  await sync();
  expect(commands).not.toContain('resetPod');

  await podTest.runTimersUntil(podTest.startReading());
  expect(podTest.podState().snapshots).toMatchObject([{ sessionNumber: 10 }]);
});

test('a session stays offered if the server counted it and then stopped working', async () => {
  podTest.syncedSessions.faults.push({ isStored: true, answer: json(500, '') });
  podTest.syncedSessions.onArrival = () => podTest.server.answerNext(`pod/${podTest.pod.uuid}/latest`, 500);
  await sync();

  await podTest.runTimersUntil(podTest.startReading());
  expect(podTest.podState().snapshots?.[0]).toMatchObject({ sessionNumber: 7 });
});

test('a sync ends at its first upload when the server is down, and the next one keeps the order', async () => {
  // The latest sync of another test may have broken off at session 7, which would then come last.
  podTest.syncedSessions.addNumber(podTest.pod.uuid, 7);
  podTest.syncedSessions.faults.push({ isStored: false, answer: json(503, '') });
  podTest.syncedSessions.onArrival = () => podTest.server.answerNext(`pod/${podTest.pod.uuid}/latest`, 503);
  await sync();
  expect(podTest.podState()).toMatchObject({ syncedSuccessfully: false, failureReason: 'server' });
  expect(podTest.server.requestsTo(SESSION_UPLOAD).filter(({ method }) => method === 'POST')).toHaveLength(1);

  // The server counts all lower numbers as received, so that no other phone would offer session 8 after session 10.
  podTest.syncedSessions.onArrival = () => {};
  await sync();
  expect(podTest.syncedSessions.all.map(({ sessionNumber }) => sessionNumber)).toEqual([8, 10]);
});

test('a session that the server refused twice fails no further sync and waits for a week, and the pod is not reset', async () => {
  const refusal = { isStored: false, answer: json(422, '{"message":"x"}') };
  podTest.syncedSessions.faults.push(refusal);
  await sync();
  expect(podTest.podState()).toMatchObject({ syncedSuccessfully: false, snapshots: [{ sessionNumber: 7 }] });

  podTest.syncedSessions.faults.push(refusal);
  for (let attempt = 0; attempt < 2; attempt++) {
    await sync();
    expect(podTest.podState()).toMatchObject({ syncedSuccessfully: true, refusedSessions: 1, snapshots: [] });
  }
  expect(commands).not.toContain('resetPod');

  podTest.store = createAppStore();
  await podTest.runTimersUntil(podTest.store.dispatch(loadPod()));
  await podTest.runTimersUntil(podTest.startReading());
  expect(podTest.podState()).toMatchObject({ refusedSessions: 1, snapshots: [] });

  jest.setSystemTime(Date.now() + MILLIS_IN_WEEK);
  await sync();
  expectAllSynced();
});

test("a refusal that was noted while the phone's clock was ahead does not last longer than others", async () => {
  const refusal = { isStored: false, answer: json(422, '{"message":"x"}') };
  jest.setSystemTime(Date.now() + 52 * MILLIS_IN_WEEK);
  for (let attempt = 0; attempt < 2; attempt++) {
    podTest.syncedSessions.faults.push(refusal);
    await sync();
  }
  jest.setSystemTime(Date.now() - 52 * MILLIS_IN_WEEK);
  await sync();
  expectAllSynced();
});

test('a server that forgets its sessions gets them once more after a day, and never again', async () => {
  await sync();
  for (const times of [1, 2, 2]) {
    podTest.syncedSessions.resetNumbers(podTest.pod.uuid);
    for (const session of podTest.syncedSessions.all) {
      session.isDeleted = true;
    }
    await sync();
    expect(podTest.syncedSessions.all.map(({ uploadCount }) => uploadCount)).toEqual([times, times, times]);
    jest.setSystemTime(Date.now() + MILLIS_IN_DAY);
  }
});

test('all recordings of a pod whose clock was never set are sent, although they seem to begin within a second', async () => {
  const recordings = [1, 2, 3].map((position) => recording(10 + position, podTimeToMs(position), 60));
  podTest.pod.recordings = recordings;
  podTest.syncedSessions.faults.push(null, { isStored: false, answer: json(500, '') });
  await sync();
  await sync();
  expectAllSynced();
  expect(commands).toContain('resetPod');
});

test('a session that has grown since it was read is sent again as a whole', async () => {
  let isLonger = false;
  const growing = jest
    .spyOn(simulatedPods, 'alterList')
    .mockImplementation((entries) =>
      entries.map((entry, position) =>
        isLonger && position === entries.length - 1
          ? Object.assign({}, entry, { estimatedNumMessages: 1e6 })
          : entry,
      ),
    );
  podTest.syncedSessions.onArrival = () => {
    isLonger = true;
  };
  await sync();
  expect(commands).not.toContain('resetPod');
  expect(podTest.podState().snapshots).toMatchObject([{ sessionNumber: 10 }]);

  await sync();
  expect(podTest.syncedSessions.all.map((session) => session.uploadCount)).toEqual([1, 1, 2]);
  expect(commands).toContain('resetPod');
  growing.mockRestore();
});

test('a pod that never returns its list is asked only once', async () => {
  const listing = jest.spyOn(simulatedPods.commands, 'getSnapshots').mockReturnValue(new Promise(() => {}));
  for (const work of [podTest.startSync, podTest.startReading]) {
    const began = Date.now();
    await podTest.runTimersUntil(work());
    expect(Date.now() - began).toBeLessThan(130_000);
    expect(podTest.podState()).toMatchObject({ isBusy: false, failureReason: 'pod' });
  }
  listing.mockRestore();
});

test('an upload whose answer got lost counts when the server has the session', async () => {
  const gatewayTimeout = { ...page, status: 504 };
  podTest.syncedSessions.faults.push({ isStored: true }, { isStored: true, answer: gatewayTimeout });
  // The server returns the id of the first session only at the end.
  podTest.server.answerNext(GET_UNSET_SESSIONS({ playerId: player.playerId }), 200, 500);
  await sync();
  expectAllSynced();
  expect(podTest.podState().completedSessions?.toSorted()).toEqual([1001, 1002, 1003]);
});

test('an upload whose answer contains no id counts when the server has the session', async () => {
  podTest.syncedSessions.faults.push(null, { isStored: true, answer: json(200, '') });
  await sync();
  expectAllSynced();
});

test.each(['interruptedRead', 'silentRead', 'outOfRange'] as const)(
  'a sync fails with the fault %s, and the next one uploads everything',
  async (fault) => {
    podTest.pod.faults.add(fault);
    await sync();
    expect(podTest.podState()).toMatchObject({ syncedSuccessfully: false, isBusy: false });

    podTest.pod.faults.clear();
    await sync();
    expectAllSynced();
  },
);

test('a session that the pod reports as empty four times is read at the fifth attempt', async () => {
  for (const recording of podTest.pod.recordings) {
    recording.emptyAnswers = 4;
  }
  await sync();
  expect(podTest.syncedSessions.all).toHaveLength(4);
});

describe('the latest session, which the pod has not finished writing', () => {
  const latest = () => podTest.pod.recordings.find(({ sessionNumber }) => sessionNumber === 10);

  test('stays offered until it can be read', async () => {
    Object.assign(latest() ?? {}, { emptyAnswers: 7 });
    await sync();
    expect(podTest.podState()).toMatchObject({
      syncedSuccessfully: true,
      completedSessions: [1001, 1002],
      snapshots: [{ sessionNumber: 10 }],
    });
    expect(commands).not.toContain('resetPod');

    await sync();
    expectAllSynced();
  });

  test('stays offered when the network is gone at the end', async () => {
    Object.assign(latest() ?? {}, { emptyAnswers: 7 });
    podTest.syncedSessions.onArrival = () => {
      if (podTest.syncedSessions.all.length === 1) {
        podTest.server.answerNext(`pod/${podTest.pod.uuid}/latest`, 503, 503);
      }
    };
    await sync();
    expect(podTest.podState()).toMatchObject({
      syncedSuccessfully: true,
      snapshots: [{ sessionNumber: 10 }],
    });
  });

  test('is offered as soon as it holds something if it had only just begun', async () => {
    const begun = { ...recording(11, Date.now(), 60), size: 0, emptyAnswers: Number.POSITIVE_INFINITY };
    podTest.pod.recordings.push(begun);
    await sync();
    await podTest.runTimersUntil(podTest.startReading());
    expect(podTest.podState().snapshots).toEqual([]);

    Object.assign(begun, recording(11, begun.startedAt, 60));
    await podTest.runTimersUntil(podTest.startReading());
    expect(podTest.podState().snapshots).toMatchObject([{ sessionNumber: 11 }]);
    await sync();
    expectAllSynced();
  });

  test('is tried again when there is a later one, and no longer offered if it is still empty', async () => {
    Object.assign(latest() ?? {}, { emptyAnswers: Number.POSITIVE_INFINITY });
    await sync();
    podTest.pod.recordings.push(recording(11, Date.now(), 60));
    await sync();
    expect(podTest.syncedSessions.all.map(({ sessionNumber }) => sessionNumber)).toEqual([7, 8, 11]);

    await podTest.runTimersUntil(podTest.startReading());
    expect(podTest.podState().snapshots).toEqual([]);
  });
});

test('a session that the pod records during the sync is uploaded before the pod is reset', async () => {
  podTest.syncedSessions.onArrival = () => {
    if (podTest.syncedSessions.all.length === 2) {
      podTest.pod.recordings.push(recording(11, Date.now(), 60));
    }
  };
  await sync();
  expectAllSynced();
  expect(podTest.podState().completedSessions).toHaveLength(4);
  expect(commands.slice(-2)).toEqual(['resetPod', 'setLedState']);
});

test('a session that the user has chosen is sent even if the server has it, and the pod is not reset', async () => {
  const [first] = podTest.podState().snapshots ?? [];
  await sync();
  commands = [];
  await podTest.runTimersUntil(podTest.startSync(first && [first]));
  expect(podTest.syncedSessions.all.map(({ uploadCount }) => uploadCount)).toEqual([2, 1, 1]);
  expect(commands).not.toContain('resetPod');
});

test('a phone sends nothing that another one has sent, even if its first request for the uploaded sessions fails', async () => {
  const otherPhone = createAppStore();
  await podTest.runTimersUntil(otherPhone.dispatch(loadPod()));
  await sync();

  podTest.store = otherPhone;
  podTest.server.answerNext(`pod/${podTest.pod.uuid}/latest`, 500);
  await sync();
  expectAllSynced();
});

describe('when the credential store fails', () => {
  afterEach(() => jest.restoreAllMocks());

  test('all sessions are uploaded if it cannot be read', async () => {
    jest.spyOn(credentialStore, 'get').mockRejectedValue(new Error('locked'));
    await sync();
    expectAllSynced();
  });

  test('the sync stops at a failed session that it cannot note', async () => {
    jest.spyOn(credentialStore, 'set').mockRejectedValue(new Error('locked'));
    podTest.syncedSessions.faults.push(null, { isStored: false, answer: json(500, '') });
    await sync();
    expect(podTest.syncedSessions.all).toHaveLength(1);

    await sync();
    expectAllSynced();
  });

  test('a session that is listed with its length only at the end stays offered, and the sync fails', async () => {
    podTest.store = createAppStore();
    await podTest.runTimersUntil(podTest.store.dispatch(loadPod()));
    Object.assign(podTest.pod.recordings[1] ?? {}, { emptyAnswers: 5 });
    jest.spyOn(credentialStore, 'set').mockRejectedValue(new Error('locked'));
    // The sync can't note which sessions it skips, so it first lists the pod's sessions once more.
    const lists = jest.spyOn(simulatedPods, 'alterList');
    for (let list = 0; list < 3; list++) {
      lists.mockImplementationOnce(withoutLength);
    }
    await sync();
    expect(podTest.podState()).toMatchObject({
      syncedSuccessfully: false,
      snapshots: [{ sessionNumber: 8 }],
    });
  });

  test('the sync uploads nothing if it cannot note a session that the pod left out of its list', async () => {
    jest.spyOn(credentialStore, 'set').mockRejectedValue(new Error('locked'));
    jest.spyOn(simulatedPods, 'alterList').mockImplementationOnce((entries) => entries.slice(1));
    await sync();
    expect(podTest.syncedSessions.all).toEqual([]);

    jest.restoreAllMocks();
    podTest.store = createAppStore();
    await podTest.runTimersUntil(podTest.store.dispatch(loadPod()));
    await podTest.runTimersUntil(podTest.startReading());
    await sync();
    expectAllSynced();
  });

  test('only once, a session that the pod left out of its list is noted before the next upload', async () => {
    jest.spyOn(credentialStore, 'set').mockRejectedValueOnce(new Error('locked'));
    jest.spyOn(simulatedPods, 'alterList').mockImplementationOnce((entries) => entries.slice(1));
    await sync();
    await sync();
    expectAllSynced();
  });
});

/** Calls `interrupt` once at the named step, after the first session has arrived. */
const atStep = (step: string, interrupt: () => void) => {
  let isInterrupted = false;
  const reach = (name: string) => {
    if (name === step && !isInterrupted && podTest.syncedSessions.all.length > 0) {
      isInterrupted = true;
      interrupt();
    }
  };
  simulatedPods.onCommand = reach;
  podTest.syncedSessions.onArrival = () => reach('upload');
  return () => isInterrupted;
};

describe.each(['getSession', 'getBatteryLevel', 'upload', 'resetPod', 'setLedState'])(
  'when a sync is interrupted at %s',
  (step) => {
    const restartAndSync = async () => {
      podTest.store = createAppStore();
      await podTest.runTimersUntil(podTest.store.dispatch(loadPod()));
      await podTest.runTimersUntil(podTest.startReading());
      await sync();
    };

    test("by another user's sign-in, nothing is sent in that user's name, and the owner's next sync uploads the rest", async () => {
      const wasInterrupted = atStep(step, () => {
        podTest.signOut();
        podTest.signIn(liveCoach);
      });
      await sync();
      expect(wasInterrupted()).toBe(true);
      expect(
        podTest.server.received.filter(({ token }) => token?.startsWith(`${liveCoach.userId}:`)),
      ).toEqual([]);

      podTest.signOut();
      podTest.signIn();
      await restartAndSync();
      expectAllSynced();
    });

    test('by a restart of the app, the next sync uploads the rest', async () => {
      const wasInterrupted = atStep(step, podTest.signOut);
      await sync();
      expect(wasInterrupted()).toBe(true);

      podTest.signIn();
      await restartAndSync();
      expectAllSynced();
    });
  },
);

test('progress weighs the sessions by their length, and stays below 100 until the last answer', () => {
  const snapshots = [100, 300].map((estimatedNumMessages, index) => ({
    sessionNumber: index,
    estimatedNumMessages,
    snapshotBuffer: '',
    startTime: 0,
  }));
  expect(syncProgressAt(snapshots, 1, 50)).toBe(63);
  expect(syncProgressAt(snapshots, 1, 100)).toBe(99);
  expect(syncProgressAt([], 0, 100)).toBe(0);
});
