import { execFileSync } from 'node:child_process';
import { devNull } from 'node:os';
import { dirname, join } from 'node:path';
import { type SceneKey, sceneTree } from '@/app/sceneTree';
import type { SceneNode } from '@/core/router/SceneNode';
import { createServer } from '../../local-server/createServer';
import { coach, liveCoach } from '../../local-server/data/accounts';
import { fileOfForm } from '../../local-server/fileOfForm';
import { ServerState } from '../../local-server/ServerState';
import { PHONE_SERVER } from '../../scripts/bundle';
import { routerOf, signIn, storeOf } from './insideApp';
import type { System } from './reactModules';
import { scenePropsOf, signInProps } from './sceneProps';
import { bundleOf, newPhoneMemory, type Phone, startPhone, waitFor } from './startPhone';

/** Opens a part of the tree scene by scene, each from the first one of its stack. Resolves to the faults of each. */
const openAllScenes = async (phone: Phone, part: SceneKey, props: Record<string, unknown> = {}) => {
  const router = routerOf(phone);
  const open = router.open as (key: string, props: unknown) => void;
  const faults: Record<string, readonly string[]> = {};

  const visit = async ({ key, kind, children = [] }: SceneNode) => {
    if (kind !== 'tabs') {
      open(key, props[key]);
      await phone.settle();
      const found = [...phone.takeFaults(), ...phone.nameless(), ...phone.strayTexts()];
      if (found.length > 0) faults[key] = found;
    }
    for (const [index, child] of children.entries()) {
      const isOpenAlready = index === 0 && kind === 'stack' && !child.children;
      if (!isOpenAlready) await visit(child);
    }
    router.pop();
  };

  const top = sceneTree.children.find(({ key }) => key === part);
  if (!top) throw new Error(`The tree has no ${part}`);
  await visit(top);
  return faults;
};

const COMPILER_FOLDERS: Partial<Record<NodeJS.Platform, string>> = { darwin: 'osx-bin', win32: 'win64-bin' };

/** The tests of one system's bundle. Each has a file of its own, so that both run side by side. */
export const testBundle = (system: System) => {
  const server = createServer(new ServerState());
  const reports: unknown[] = [];
  let origin: string;

  beforeAll(async () => {
    server.post('/reports', async ({ body }) => reports.push(body));
    server.post('/files', async ({ body, headers }) => {
      const file = fileOfForm(body, headers['content-type']);
      return `${headers.sessionnumber} ${file?.name} ${file?.bytes}`;
    });
    origin = await server.listen({ port: 0, host: '127.0.0.1' });
  });

  afterAll(() => server.close());

  test("can be read by the phones' engine", () => {
    const folder = COMPILER_FOLDERS[process.platform] ?? 'linux64-bin';
    const compiler = join(dirname(require.resolve('hermes-compiler')), 'hermesc', folder, 'hermesc');
    execFileSync(compiler, ['-w', '-O0', '-emit-binary', '-out', devNull, bundleOf(system)]);
  });

  test('starts, signs in and opens every scene, with a name for each control', async () => {
    const phone = startPhone(system, origin);
    await phone.see('GET STARTED');
    expect(await openAllScenes(phone, 'authorization', signInProps)).toEqual({});

    await signIn(phone, coach);
    await phone.see('homeScreen');
    const router = routerOf(phone);
    const props = await waitFor(() => scenePropsOf(storeOf(phone).getState(), () => router.pop()));
    expect(await openAllScenes(phone, 'nav_tabs', props)).toEqual({});
  });

  test('closes only one scene when Back is tapped twice', async () => {
    const phone = startPhone(system, origin);
    await signIn(phone, coach);
    await phone.see('homeScreen');
    const router = routerOf(phone);
    router.open('settings');
    router.open('changePassword');
    await phone.settle();
    await phone.tapTwice('Back');
    expect(router.currentScene()).toBe('settingsScreen');
  });

  test('uploads and downloads a file, and refuses a web page that comes in place of the file', async () => {
    const memory = newPhoneMemory();
    memory.files.set('file:///documents/7.dat', 'A recorded session');
    const phone = startPhone(system, origin, memory);
    const { fileTransfer } = phone.moduleWith<typeof import('@/platform/files/fileTransfer')>(
      'The server sent a web page',
    );
    const path = 'file:///documents/7.dat';
    const upload = { url: `${PHONE_SERVER}/files`, path, name: 'temp.dat', headers: { sessionnumber: '7' } };
    expect(await fileTransfer.upload(upload)).toEqual({ status: 200, body: '7 temp.dat A recorded session' });

    const url = 'https://files.runvik.example/update';
    const download = () => fileTransfer.download({ url, extension: 'bin', headers: {} });
    memory.files.set(url, 'X1.24');
    expect(memory.files.get(`file://${await download()}`)).toBe('X1.24');
    memory.files.set(url, '<!DOCTYPE html><title>Free Wi-Fi</title>');
    await expect(download()).rejects.toThrow('The server sent a web page');
  });

  test('reports a crash at its next start', async () => {
    const memory = newPhoneMemory();
    const startReporting = () => {
      const phone = startPhone(system, origin, memory);
      phone
        .moduleWith<typeof import('@/platform/services/errorReports')>('fatal-error.json')
        .createErrorReporter({
          isEnabled: true,
          endpoint: `${PHONE_SERVER}/reports`,
          accessToken: 'local',
          codeVersion: '2',
        });
      return phone;
    };
    startReporting().crash(new Error('Out of breath'));
    expect(reports).toEqual([]);
    startReporting();
    await waitFor(() => expect(JSON.stringify(reports)).toMatch(/critical.*Out of breath/));
    await waitFor(() => expect(memory.files.size).toBe(0));
  });

  test('keeps its user signed in when a push starts it on a locked phone', async () => {
    const memory = newPhoneMemory();
    const before = startPhone(system, origin, memory);
    await signIn(before, liveCoach);
    await before.see('liveSessionScreen');

    memory.isLocked = true;
    const phone = startPhone(system, origin, memory);
    await phone.settle();
    phone.unlock();
    await phone.see('liveSessionScreen');
    expect(await openAllScenes(phone, 'coach_flow')).toEqual({});

    // The user stays signed in even if no server answers.
    await startPhone(system, 'http://127.0.0.1:9', memory).see('liveSessionScreen');
  });
};
