import { createAppStore } from '@/app/createAppStore';
import { CLEAR_UPLOADS } from '@/core/api/endpoints';
import { EnvConfig } from '@/core/config/EnvConfig';
import { BASE_URL, setApiBaseUrl } from '@/core/serverAddress/baseUrl';
import type { AppThunk } from '@/core/store/AppThunk';
import { sleep } from '@/core/time/waiting';
import { orbaniApi } from '@/platform/memory/orbaniApi';
import { simulatedPods } from '@/platform/memory/podModule';
import { answerDialog, shownDialog } from '@/platform/memory/systemDialog';
import { msToPodTime, podTimeToMs } from '@/platform/pod/podTime';
import { familyOf } from '@/pod/familyOf';
import { loadPod, searchAndPair } from '@/pod/pairing/pairing';
import { hasCredibleStart } from '@/pod/RecordedSession';
import { factoryResetPodPress } from '@/tabs/devices/info/factoryResetPodPress';
import { unpairPodPress } from '@/tabs/devices/info/unpairPodPress';
import { liveCoach, player } from '../../../local-server/data/accounts';
import { UNREACHABLE_SERVER } from '../../../scripts/jest/unreachableServer';
import { type SeededRandom, seededRandom } from './seededRandom';
import { POD_FAMILIES, type PodOfFamily, startPodOfFamily } from './startPodOfFamily';
import { testPhones } from './testPhones';

/*
 * Runs syncs that are interrupted at random steps and get wrong answers from the pod and the server. To run more
 * rounds, or to repeat a failed one: `SEED=17 ROUNDS=200 npx jest randomSyncs`.
 */
const FIRST_SEED = Number(process.env.SEED ?? 1);
const ROUNDS = Number(process.env.ROUNDS ?? 10);

const json = (status: number, body: string) => ({ status, type: 'application/json', body });

/** `undefined`: the connection breaks before the answer. */
const UPLOAD_ANSWERS = [
  undefined,
  json(500, '{"sessionId":77}'),
  json(403, '{"message":"x"}'),
  json(200, ''),
  { status: 200, type: 'text/html', body: '<!DOCTYPE html><title>Free Wi-Fi</title>' },
] as const;

const SERVER_ANSWERS = [200, 200, 200, 500, 403, 'page', 'nothing', 'late'] as const;

let pod: PodOfFamily;
let phones: ReturnType<typeof testPhones>;
let random: SeededRandom;
/** What happened so far, for the message of a failed round. */
let story: string[];
let serverUrl: string;
let wasSignedOut: boolean;
/** The sessions in the pod's last complete list, and those of them that this phone could recognise as new. */
let listed: number[];
let listedAsNew: number[];
/** Counts down with each list that the pod sends. The list at which it reaches 0 is damaged. */
let listsUntilDamaged: number;
let damageList: (entries: unknown[]) => unknown[];
let isFlashing: boolean;
let isResetUnconfirmed: boolean;
/**
 * Whether the phone may have lost its notes of the last uploads. The next start then waits until the server's lists
 * are up to date.
 */
let mayHaveLostNotes: boolean;
let latestPhone: number;
/** How many uploads may have lost their answer, or the phone's note of it. No more than these may be sent again. */
let lostAnswers: number;
/** Events that must never happen. Any entry fails the test. */
let violations: string[];
let stepsUntilInterruption: number;
let interrupt: () => void;

const noteSignOut = (signOut: () => void) => () => {
  wasSignedOut = true;
  signOut();
};

const interruptions: readonly [string, () => void][] = [
  [
    'the app is killed',
    noteSignOut(() => {
      mayHaveLostNotes = true;
      phones.killApp();
      pod.podTest.signOut();
    }),
  ],
  ['the user signs out', noteSignOut(() => pod.podTest.signOut())],
  [
    'another user signs in',
    noteSignOut(() => {
      pod.podTest.signOut();
      pod.podTest.signIn(liveCoach);
    }),
  ],
  ['the network fails', () => setApiBaseUrl(UNREACHABLE_SERVER)],
  ['the pod gets out of reach', () => pod.leave()],
  ['transfers stop with an error', () => pod.breakTransfers('interrupted')],
  ['transfers stop without an error', () => pod.breakTransfers('silent')],
  ['the pod records another session', () => pod.record()],
  [
    'the credential store is locked',
    () => {
      mayHaveLostNotes = true;
      phones.lockStore();
    },
  ],
];

type ListDamage = readonly [string, (entries: unknown[]) => unknown[]];

const DAMAGED_LISTS: readonly [ListDamage, ...ListDamage[]] = [
  ['empty', () => []],
  ['short', (entries) => entries.filter(() => random.chance(0.5))],
  [
    'with an invalid entry',
    (entries) => {
      const invalid = random.below(entries.length);
      return entries.map((entry, position) => (position === invalid ? { sessionNumber: '?' } : entry));
    },
  ],
];

const alterList = (entries: unknown[]) => {
  listsUntilDamaged -= 1;
  if (listsUntilDamaged === 0) {
    story.push('  a damaged list');
    return damageList(entries);
  }
  listed = pod.sessionStarts();
  listedAsNew = missingOnServer().filter(canBeKnown);
  return entries;
};

/** After these commands nobody looks for sessions on the pod for a while, so it must not hold unsent ones. */
const RELEASES = ['resetPod', 'turnOffPod', 'turnOffDevices', 'setShippingMode'];

const reportLostSessions = (event: string) => {
  const arrived = startsOnServer();
  const lost = listedAsNew.filter((start) => !arrived.has(start));
  story.push(`  ${event}, with ${lost.map(pod.positionOf)}`);
  violations.push(...lost.map((start) => `${event} with ${pod.positionOf(start)}`));
};

const countStep = (name: string) => {
  pod.grow();
  if (isFlashing) {
    story.push(`  ${name} in the middle of an update`);
    violations.push('disturbed update');
  }
  if (RELEASES.includes(name)) {
    reportLostSessions(name);
  }
  if (name === 'setShippingMode' && isResetUnconfirmed) {
    pod.emptyWithoutAnswer();
  }
  stepsUntilInterruption -= 1;
  if (stepsUntilInterruption === 0) {
    story.push(`  interrupted at ${name}`);
    interrupt();
  }
};

const startApp = async (phone: number) => {
  const { podTest } = pod;
  story.push(`phone ${phone}`);
  podTest.signOut();
  if (mayHaveLostNotes || phone !== latestPhone) {
    jest.setSystemTime(Date.now() + podTest.syncedSessions.lagMs);
  }
  mayHaveLostNotes = false;
  latestPhone = phone;
  phones.switchTo(phone);
  wasSignedOut = false;
  setApiBaseUrl(serverUrl);
  pod.wake();
  podTest.signIn();
  podTest.store = createAppStore();
  await podTest.runTimersUntil(podTest.store.dispatch(loadPod()));
  await podTest.runTimersUntil(podTest.startReading());
};

const startsOnServer = () => new Set(pod.podTest.syncedSessions.all.map(({ startedAt }) => startedAt));

const missingOnServer = () => {
  const arrived = startsOnServer();
  return pod.sessionStarts().filter((start) => !arrived.has(start));
};

/**
 * Whether this phone can know that a session is new. It can't know which sessions of a classic pod another phone
 * missed.
 */
const canBeKnown = (start: number) =>
  pod.isNewer ||
  pod.numberOf(start) > pod.podTest.syncedSessions.lastNumberOf(pod.uuid) ||
  phones.hasMissed(pod.numberOf(start), start);

const offeredStarts = () =>
  (pod.podTest.podState().snapshots ?? []).map(({ startTime }) => podTimeToMs(startTime));

/** After a failed sync the tracker can only show the sessions that it has offered before. */
const expectCorrectState = (offeredBefore: readonly number[]) => {
  const { syncedSuccessfully, snapshots, completedSessions, isBusy, dataTransferMode } =
    pod.podTest.podState();
  const offered = offeredStarts();
  const known = syncedSuccessfully ? listed : offeredBefore;
  const hidden = missingOnServer().filter(
    (start) =>
      snapshots &&
      known.includes(start) &&
      canBeKnown(start) &&
      !offered.includes(start) &&
      !pod.isBeingRecorded(start),
  );
  const ids = pod.podTest.syncedSessions.ofUser(player.userId).map(({ sessionId }) => sessionId);
  const invented = (completedSessions ?? []).filter((id) => !ids.includes(id));
  story.push(`  success: ${syncedSuccessfully}, offered: ${offered.map(pod.positionOf)}`);
  expect({ isBusy, dataTransferMode, hidden: hidden.map(pod.positionOf), invented, violations }).toEqual({
    isBusy: false,
    dataTransferMode: 0,
    hidden: [],
    invented: [],
    violations: [],
  });
};

const sync = async () => {
  const offeredBefore = offeredStarts();
  await pod.podTest.runTimersUntil(pod.podTest.startSync());
  if (!wasSignedOut) {
    expectCorrectState(offeredBefore);
  }
};

const record = (count: number) => {
  for (let index = 0; index < count; index++) {
    pod.record();
  }
};

/** Runs the action of a button. If a warning says that sessions could get lost, the player declines. */
const press = async (thunk: AppThunk<Promise<unknown>>) => {
  let isDone = false;
  const work = pod.podTest.store.dispatch(thunk).finally(() => {
    isDone = true;
  });
  while (!isDone) {
    await pod.podTest.runTimersUntil(sleep(100));
    const dialog = shownDialog();
    if (dialog) {
      story.push(`  "${dialog.message}"`);
      answerDialog(/unsynced sessions|still on the pod/.test(dialog.message ?? '') ? 'Cancel' : 'OK');
    }
  }
  await work;
};

const resetPod = async () => {
  isResetUnconfirmed = random.chance(0.5);
  story.push(`  factory reset, confirmed: ${!isResetUnconfirmed}`);
  pod.charge();
  if (random.chance(0.3)) {
    story.push('  the server does not get the report');
    pod.podTest.server.answerNext(CLEAR_UPLOADS, 500);
  }
  await press(factoryResetPodPress());
  isResetUnconfirmed = false;
  pod.wake();
};

const unpairPod = async () => {
  const { podTest } = pod;
  story.push('  unpairing');
  await press(unpairPodPress({ title: 'Unpair', question: '?', success: 'Gone', failure: 'Still there' }));
  if (!podTest.podState().pairedPod) {
    reportLostSessions('unpaired');
    await podTest.runTimersUntil(podTest.store.dispatch(searchAndPair()));
  }
};

/** A firmware update makes no progress for minutes, and the player restarts the app. */
const stallUpdate = async (phone: number) => {
  const { podTest } = pod;
  const { pairedPod } = podTest.podState();
  if (!pod.isOwnBrand || !pairedPod) {
    return;
  }
  story.push('  an update stalls');
  const flashing = new Promise<void>((resolve) => {
    jest.spyOn(simulatedPods.commands, 'updateFirmware').mockImplementationOnce(async () => {
      isFlashing = true;
      resolve();
      await sleep(150_000);
      isFlashing = false;
    });
  });
  await podTest.runTimersUntil(
    Promise.race([flashing, podTest.store.dispatch(familyOf(pairedPod).update(pairedPod, null))]),
  );
  await startApp(phone);
};

/** What the player did with the pod since the last sync. */
const changePod = async () => {
  listsUntilDamaged = 1 + random.below(3);
  if (pod.isOwnBrand && random.chance(0.4)) {
    await resetPod();
  } else if (random.chance(0.2)) {
    await unpairPod();
  }
  if (random.chance(0.3)) {
    story.push('  its clock stops');
    pod.stopClock();
  }
  record(random.below(4));
  pod.setClock();
  if (random.chance(0.3)) {
    const minutes = random.pick([0, 1, 4, 9]);
    story.push(`  has recorded for ${minutes} minutes`);
    pod.startRecording(minutes);
  } else if (random.chance(0.2)) {
    const size = random.pick([0, 500]);
    story.push(`  still writes its latest session: ${size}`);
    pod.reopenLatest(size);
  }
};

const prepareWrongAnswers = () => {
  const { server, syncedSessions } = pod.podTest;
  const uploads = Array.from({ length: random.below(4) }, () =>
    random.chance(0.6) ? null : { isStored: random.chance(0.5), answer: random.pick(UPLOAD_ANSWERS) },
  );
  syncedSessions.faults.splice(0, syncedSessions.faults.length, ...uploads);
  const answers = Array.from({ length: 3 }, () => random.pick(SERVER_ANSWERS));
  server.answerNext(pod.uploadsPath, ...answers);
  lostAnswers += uploads.filter((fault) => fault?.isStored).length;
  const [kind, damage] = random.pick(DAMAGED_LISTS);
  damageList = damage;
  listsUntilDamaged = 1 + random.below(6);
  story.push(
    `  uploads: ${JSON.stringify(uploads)}`,
    `  other answers: ${answers}`,
    `  list ${listsUntilDamaged}: ${kind}`,
  );
};

const syncWithInterruption = async () => {
  const [name, interruption] = random.pick([['nothing happens', () => {}], ...interruptions]);
  story.push(`  ${name}`);
  interrupt = interruption;
  stepsUntilInterruption = 1 + random.below(missingOnServer().length > 5 ? 60 : 25);
  await sync();
  lostAnswers += stepsUntilInterruption > 0 ? 0 : 1;
  stepsUntilInterruption = Number.POSITIVE_INFINITY;
  listsUntilDamaged = Number.POSITIVE_INFINITY;
};

const runRound = async () => {
  if (random.chance(0.3)) {
    story.push('its clock was never set');
    pod.stopClock();
  }
  record(random.chance(0.1) ? 30 : 1 + random.below(5));
  pod.setClock();
  for (let attempt = 0; attempt < 4; attempt++) {
    const phone = random.pick([0, 0, 1]);
    await startApp(phone);
    if (random.chance(0.1)) {
      await stallUpdate(phone);
    }
    await changePod();
    prepareWrongAnswers();
    await syncWithInterruption();
    pod.finishLatest();
  }
  pod.podTest.syncedSessions.faults.length = 0;
  pod.podTest.server.answerNormally();
  for (const phone of [0, 1, 0, 1]) {
    await startApp(phone);
    await sync();
  }
  expect(missingOnServer().map(pod.positionOf)).toEqual([]);
  expect(pod.podTest.podState().syncedSuccessfully).toBe(true);
  const sizes = pod.fileSizes();
  const truncated = pod.podTest.syncedSessions.all.filter(
    ({ startedAt, size }) => size !== sizes.get(startedAt),
  );
  expect(truncated.map(({ startedAt }) => pod.positionOf(startedAt))).toEqual([]);
  const repeats = pod.podTest.syncedSessions.all.map(({ startedAt, uploadCount }) => {
    // A phone can't know that the other one has sent a session without a credible start.
    const senders = hasCredibleStart({ startTime: msToPodTime(startedAt) }) ? 1 : 2;
    return Math.max(0, uploadCount - senders);
  });
  expect(repeats.reduce((sum, count) => sum + count, 0)).toBeLessThanOrEqual(lostAnswers);
  expect(pod.podTest.syncedSessions.all).toHaveLength(startsOnServer().size);
  expect(pod.podTest.syncedSessions.ofUser(player.userId)).toHaveLength(startsOnServer().size);
};

afterEach(async () => {
  jest.restoreAllMocks();
  orbaniApi.onCommand = () => {};
  orbaniApi.alterList = (entries) => entries;
  simulatedPods.alterList = (entries) => entries;
  setApiBaseUrl(serverUrl);
  await pod.podTest.end();
});

test.each(Array.from({ length: ROUNDS }, (_, round) => FIRST_SEED + round))(
  'each session reaches the server once, and the tracker never hides one: seed %i',
  async (seed) => {
    random = seededRandom(seed);
    pod = await startPodOfFamily(random.pick(POD_FAMILIES), seed);
    serverUrl = BASE_URL;
    phones = testPhones();
    jest.replaceProperty(EnvConfig, 'K5_DEBUG_ENABLED', pod.isNewer);
    story = [pod.uuid];
    listed = [];
    listedAsNew = [];
    violations = [];
    lostAnswers = 0;
    isFlashing = false;
    isResetUnconfirmed = false;
    mayHaveLostNotes = false;
    latestPhone = 0;
    pod.podTest.syncedSessions.lagMs = random.pick([0, 3000, 8000]);
    damageList = (entries) => entries.slice(1);
    listsUntilDamaged = Number.POSITIVE_INFINITY;
    simulatedPods.alterList = alterList;
    orbaniApi.alterList = alterList;
    stepsUntilInterruption = Number.POSITIVE_INFINITY;
    simulatedPods.onCommand = countStep;
    orbaniApi.onCommand = countStep;
    pod.podTest.syncedSessions.onArrival = () => {
      lostAnswers += mayHaveLostNotes ? 1 : 0;
      countStep('upload');
    };
    await runRound().catch((error: unknown) => {
      throw new Error(`${error instanceof Error ? error.message : error}\n\n${story.join('\n')}`);
    });
  },
  60_000,
);
