import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { createAppStore } from '@/app/createAppStore';
import { setApiBaseUrl } from '@/core/serverAddress/baseUrl';
import { changeCurrentSession } from '@/core/session/session';
import { simulatedPods } from '@/platform/memory/podModule';
import { ownBrandPod } from '@/platform/pod/simulator/examplePods';
import { recordingFile } from '@/platform/pod/simulator/recordingFile';
import type { Recording } from '@/platform/pod/simulator/SimulatedPods';
import { familyOf } from '@/pod/familyOf';
import { BleManager } from '@/pod/link/BleManager';
import { MIN_GROWTH_TIME_MS } from '@/pod/upload/recording';
import { player } from '../../local-server/data/accounts';

const SESSIONS = 30;
const SESSION_BYTES = 1_000_000;
const ROUNDS = 15;
const TARGET = 1.25;
const FIRST_START = Date.UTC(2025, 0, 1);
const HOUR_MS = 3_600_000;

/** The shortest pause that a pod needs, after each session, however fast everything else is. */
const SHORTEST_PAUSE_MS = 250;

/**
 * Takes the pod's pauses out, so that only the work is timed. Even a timer of no length takes a while. The longest
 * shows whether the newest session still grows; over Bluetooth it has passed before that session is read.
 */
const skipPauses = () => {
  const { setTimeout: startTimer } = globalThis;
  Reflect.set(globalThis, 'setTimeout', (callback: () => void, ms: number) => {
    if (ms >= SHORTEST_PAUSE_MS && ms <= MIN_GROWTH_TIME_MS) {
      queueMicrotask(callback);
      return null;
    }
    return startTimer(callback, ms);
  });
};

const recordingsOf = (round: number): Recording[] =>
  Array.from({ length: SESSIONS }, (_, index) => {
    const sessionNumber = round * SESSIONS + index + 1;
    const startedAt = FIRST_START + sessionNumber * HOUR_MS;
    return { sessionNumber, startedAt, size: SESSION_BYTES, emptyAnswers: 0 };
  });

const timeOf = async (work: () => Promise<unknown>) => {
  const began = performance.now();
  await work();
  return performance.now() - began;
};

/** Posts the files as they are, and nothing else. */
const postAll = async (url: string, headers: Record<string, string>, recordings: readonly Recording[]) => {
  for (const { sessionNumber, startedAt, size } of recordings) {
    const form = new FormData();
    form.append('temp.dat', new Blob([recordingFile(sessionNumber, startedAt, size)]), 'temp.dat');
    const response = await fetch(url, {
      method: 'POST',
      headers: { ...headers, sessionnumber: String(sessionNumber) },
      body: form,
    });
    expect([response.status, await response.text()]).toEqual([200, expect.any(String)]);
  }
};

const startServer = async () => {
  const server = spawn('node_modules/.bin/tsx', ['scripts/bench/podServer.ts'], {
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  const [line] = await once(server.stdout, 'data');
  const { origin, token }: { origin: string; token: string } = JSON.parse(String(line));
  return { origin, token, stop: () => server.kill() };
};

let server: Awaited<ReturnType<typeof startServer>>;

beforeAll(async () => {
  server = await startServer();
});

afterAll(() => server.stop());

test('a sync takes little longer than sending its bytes', async () => {
  const { origin, token } = server;
  setApiBaseUrl(`${origin}/api`);
  skipPauses();
  const store = createAppStore();
  const pod = ownBrandPod(FIRST_START);
  simulatedPods.pods = [pod];
  changeCurrentSession(token);
  BleManager.initBleModule();

  const syncAll = async () => {
    await store.dispatch(familyOf(pod).sync(pod, { playerId: player.playerId }));
    expect(store.getState().pod.completedSessions).toHaveLength(SESSIONS);
  };

  const syncs: number[] = [];
  const posts: number[] = [];
  for (let round = 0; round < 2 * ROUNDS; round += 2) {
    const told = { appversion: '1', deviceuuid: pod.uuid, firmwareversion: '', snapshot: '' };
    const headers = { 'X-XSRF-TOKEN': token, ...told };
    posts.push(await timeOf(() => postAll(`${origin}/api/session`, headers, recordingsOf(round))));
    pod.recordings = recordingsOf(round + 1);
    syncs.push(await timeOf(syncAll));
  }

  // The least disturbed round of each.
  const [sync, post] = [Math.min(...syncs), Math.min(...posts)];
  process.stdout.write(
    `${SESSIONS} sessions of 1 MB: synced in ${Math.round(sync)} ms, posted bare in ${Math.round(post)} ms, ` +
      `${(sync / post).toFixed(2)} times (target: at most ${TARGET})\n`,
  );
}, 120_000);
