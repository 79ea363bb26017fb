import { createAppStore } from '@/app/createAppStore';
import { LAST_UPLOADED } from '@/core/api/endpoints';
import { UPLOADED_SESSIONS } from '@/core/api/serverClientPaths';
import { BASE_URL, setApiBaseUrl } from '@/core/serverAddress/baseUrl';
import { orbaniApi } from '@/platform/memory/orbaniApi';
import { simulatedPods } from '@/platform/memory/podModule';
import { earlierBrandPod, ownBrandPod } from '@/platform/pod/examplePods';
import { newerPod } from '@/platform/pod/SimulatedNewerPods';
import type { Recording } from '@/platform/pod/SimulatedPods';
import { credentialStore } from '@/platform/storage/credentialStore';
import { DeviceType } from '@/pod/PodRecord';
import { loadPod } from '@/pod/pairing/pairing';
import { startPodStage } from '@/pod/podTestSetup';
import { sessionNumberOf } from '@/pod/RecordedSession';
import { liveCoach, player } from '../../../local-server/data/accounts';
import type { UploadFault } from '../../../local-server/SyncedSessions';

/*
 * Plays syncs that are cut and lied to at random steps. A round that failed is played again by its seed:
 * `SEED=17 ROUNDS=1 npx jest randomSyncs`.
 */
const FIRST_SEED = Number(process.env.SEED ?? 1);
const ROUNDS = Number(process.env.ROUNDS ?? 12);

const FAMILIES = ['own', 'earlier', 'newer'] as const;

/** The same numbers for the same seed. */
const randomFrom = (seed: number) => {
  let state = seed * 2_654_435_761;
  const next = () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 4_294_967_296;
  };
  const below = (limit: number) => Math.floor(next() * limit);
  return {
    below,
    isLucky: (chance: number) => next() < chance,
    pick: <Item>(items: readonly [Item, ...Item[]]): Item => items[below(items.length)] ?? items[0],
  };
};

const json = (status: number, body: string) => ({ status, type: 'application/json', body });

const UPLOAD_LIES = [
  undefined,
  json(500, '{"sessionId":77}'),
  json(403, '{"message":"x"}'),
  json(200, ''),
  { status: 200, type: 'text/html', body: '<!DOCTYPE html><title>Free Wi-Fi</title>' },
] as const;

const SERVER_LIES = [200, 200, 200, 500, 403, 'page', 'late'] as const;

/** A pod of one family as this test sees it. */
const startWorld = async (family: (typeof FAMILIES)[number]) => {
  const isNewer = family === 'newer';
  const classic = family === 'earlier' ? earlierBrandPod(Date.now()) : ownBrandPod(Date.now());
  classic.recordings = [];
  const stage = await startPodStage(classic);
  const modern = newerPod({ sessions: [] });
  orbaniApi.pods = [modern];
  simulatedPods.pods = isNewer ? [] : [classic];
  const uuid = isNewer ? 'ORB-731' : classic.uuid;
  stage.pods.register({
    uuid,
    userId: player.userId,
    bleAddress: '',
    localName: isNewer ? uuid : classic.localName,
    deviceType: isNewer ? DeviceType.K5 : classic.deviceType,
  });
  const firstStart = Date.now() - 40 * 3_600_000;
  const startOf = (index: number) => firstStart + index * 3_600_000;
  let recorded = 0;
  const changeLatest = (changes: Partial<Recording>) => Object.assign(classic.recordings.at(-1) ?? {}, changes);
  return {
    stage,
    uuid,
    statePath: isNewer ? UPLOADED_SESSIONS({ uuid }) : LAST_UPLOADED({ mpuId: uuid }),
    record: () => {
      recorded += 1;
      changeLatest({ emptyAnswers: 0, size: 900 });
      classic.recordings.push({
        sessionNumber: recorded,
        startedAt: startOf(recorded),
        size: 900,
        emptyAnswers: 0,
      });
      modern.sessions = [
        ...modern.sessions,
        { index: recorded, createTime: startOf(recorded) / 1000, duration: 300 },
      ];
    },
    /** The pod still writes its latest session. */
    begin: (size: number) => changeLatest({ emptyAnswers: Number.POSITIVE_INFINITY, size }),
    finish: () => changeLatest({ emptyAnswers: 0, size: 900 }),
    /** Numbers as the server knows them. */
    numbers: () =>
      isNewer
        ? modern.sessions.map(({ createTime }) => createTime)
        : classic.recordings.map(({ sessionNumber }) => sessionNumber),
    wake: () => {
      Object.assign(classic, { isOn: true });
      Object.assign(modern, { isOn: true, isSilent: false });
      classic.faults.clear();
      orbaniApi.transferFault = null;
      orbaniApi.isBluetoothOn = true;
    },
    leave: () => {
      classic.faults.add('outOfRange');
      orbaniApi.isBluetoothOn = false;
    },
    breakRead: (isSilent: boolean) => {
      classic.faults.add(isSilent ? 'silentRead' : 'interruptedRead');
      orbaniApi.transferFault = isSilent ? 'silent' : 'interrupted';
    },
    isOff: () => !(isNewer ? modern : classic).isOn,
  };
};

/** What a phone keeps when its app is closed. */
interface Phone {
  secrets: Map<string, string>;
}

const play = async (seed: number) => {
  const random = randomFrom(seed);
  const family = FAMILIES[seed % FAMILIES.length] ?? 'own';
  const world = await startWorld(family);
  const { stage } = world;
  const story: string[] = [family];
  const serverUrl = BASE_URL;
  const phones: [Phone, Phone] = [{ secrets: new Map() }, { secrets: new Map() }];
  let phone = phones[0];
  let isKilled = false;
  let isStoreLocked = false;
  const unlocked = async <Result>(work: () => Result) => {
    if (isStoreLocked) {
      throw new Error('locked');
    }
    return work();
  };
  jest.spyOn(credentialStore, 'get').mockImplementation((name) => unlocked(() => phone.secrets.get(name) ?? null));
  jest
    .spyOn(credentialStore, 'set')
    .mockImplementation((name, secret) => unlocked(() => void (isKilled || phone.secrets.set(name, secret))));
  jest
    .spyOn(credentialStore, 'remove')
    .mockImplementation((name) => unlocked(() => void (isKilled || phone.secrets.delete(name))));

  /** What the pod held when it was last asked. */
  let listed: number[] = [];
  let stepsToCut = Number.POSITIVE_INFINITY;
  let cut = () => {};
  const step = (name: string) => {
    if (name === 'getSnapshots' || name === 'getSessions') {
      listed = world.numbers();
    }
    stepsToCut -= 1;
    if (stepsToCut === 0) {
      story.push(`at ${name}`);
      cut();
    }
  };
  simulatedPods.onCommand = step;
  orbaniApi.onCommand = step;
  stage.sessions.onArrival = () => step('upload');

  const cuts: Record<string, () => void> = {
    killed: () => {
      isKilled = true;
      stage.signOut();
    },
    'signed out': stage.signOut,
    'another user': () => {
      stage.signOut();
      stage.signIn(liveCoach);
    },
    'no network': () => setApiBaseUrl('http://127.0.0.1:9/api'),
    'pod gone': world.leave,
    'read breaks off': () => world.breakRead(false),
    'read falls silent': () => world.breakRead(true),
    'records another': world.record,
    'store locked': () => {
      isStoreLocked = true;
    },
  };
  const names = Object.keys(cuts) as [string, ...string[]];

  const startApp = async (next: Phone) => {
    stage.signOut();
    phone = next;
    isKilled = false;
    isStoreLocked = false;
    setApiBaseUrl(serverUrl);
    world.wake();
    stage.signIn();
    stage.store = createAppStore();
    await stage.pass(stage.store.dispatch(loadPod()));
    await stage.pass(stage.startReading());
  };

  const arrived = () => new Set(stage.sessions.all.map(({ sessionNumber }) => sessionNumber));
  const missing = () => world.numbers().filter((number) => !arrived().has(number));

  /** A phone can't know what another one missed of a classic pod. */
  const isKnown = (number: number) =>
    family === 'newer' ||
    number > stage.sessions.lastNumberOf(world.uuid) ||
    [...phone.secrets].some(([name, text]) => name.startsWith('missed') && text.split(',').includes(String(number)));

  const expectTruth = () => {
    const { syncedSuccessfully, snapshots, completedSessions, isBusy, dataTransferMode } = stage.podState();
    const offered = new Set(snapshots?.map(sessionNumberOf));
    const hidden = missing().filter(
      (number) => listed.includes(number) && isKnown(number) && !offered.has(number),
    );
    const strangers = (completedSessions ?? []).filter(
      (id) => !stage.sessions.all.some(({ sessionId, userId }) => sessionId === id && userId === player.userId),
    );
    const claims = { isBusy, dataTransferMode, strangers, hidden: snapshots === null ? [] : hidden };
    story.push(`${syncedSuccessfully ? 'success' : 'failure'}, offers ${[...offered]}, lacks ${missing()}`);
    expect(claims).toEqual({ isBusy: false, dataTransferMode: 0, strangers: [], hidden: [] });
  };

  const sync = async () => {
    await stage.pass(stage.startSync());
  };

  try {
    const count = random.isLucky(0.1) ? 30 : random.below(5);
    for (let index = 0; index <= count; index++) {
      world.record();
    }
    for (let attempt = 0; attempt < 4; attempt++) {
      await startApp(random.pick([phones[0], phones[0], phones[1]]));
      story.push(`phone ${phones.indexOf(phone)}`);
      if (random.isLucky(0.3)) {
        world.record();
      }
      if (random.isLucky(0.2)) {
        const size = random.pick([0, 500]);
        world.begin(size);
        story.push(`still writes ${size}`);
      }
      stage.sessions.faults.length = 0;
      for (let upload = random.below(4); upload > 0; upload--) {
        const fault: UploadFault | null = random.isLucky(0.6)
          ? null
          : { isStored: random.isLucky(0.5), answer: random.pick(UPLOAD_LIES) };
        stage.sessions.faults.push(fault);
        story.push(`upload ${fault ? `${fault.isStored} ${fault.answer?.status} ${fault.answer?.body}` : 'passes'}`);
      }
      const lies = [random.pick(SERVER_LIES), random.pick(SERVER_LIES), random.pick(SERVER_LIES)];
      stage.server.answerNext(world.statePath, ...lies);
      story.push(`server says ${lies}`);
      const name = random.pick(names);
      cut = cuts[name] ?? cut;
      stepsToCut = random.isLucky(0.8) ? 1 + random.below(count > 5 ? 60 : 25) : Number.POSITIVE_INFINITY;
      story.push(name);
      await sync();
      stepsToCut = Number.POSITIVE_INFINITY;
      if (!isKilled && stage.store.getState().pod.pairedPod && !['signed out', 'another user'].includes(name)) {
        expectTruth();
      }
      world.finish();
    }
    for (const owner of [...phones, ...phones]) {
      stage.sessions.faults.length = 0;
      await startApp(owner);
      story.push('calm');
      await sync();
      expectTruth();
    }
    const wrong = stage.sessions.all.filter(({ userId }) => userId !== player.userId);
    const twice = stage.sessions.all.length - arrived().size;
    expect({ missing: missing(), wrong, twice }).toEqual({ missing: [], wrong: [], twice: 0 });
  } catch (error) {
    throw new Error(`${error instanceof Error ? error.message : error}\n\n${story.join('\n')}`);
  } finally {
    jest.restoreAllMocks();
    orbaniApi.onCommand = () => {};
    setApiBaseUrl(serverUrl);
    await stage.end();
  }
};

test.each(Array.from({ length: ROUNDS }, (_, round) => FIRST_SEED + round))(
  'no session is lost, and none is said to be where it is not: seed %i',
  play,
  60_000,
);
