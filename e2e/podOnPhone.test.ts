import { piecesOfFile } from '@/platform/memory/rawFile';
import { ownBrandPod, recording } from '@/platform/pod/simulator/examplePods';
import { SimulatedPods } from '@/platform/pod/simulator/SimulatedPods';
import { createServer } from '../local-server/createServer';
import { player } from '../local-server/data/accounts';
import { ServerState } from '../local-server/ServerState';
import { syncedSessionsOf } from '../local-server/SyncedSessions';
import { DAY_MS } from '../local-server/season/clock';
import { PHONE_SERVER } from '../scripts/bundle';
import { routerOf, signIn } from './phone/insideApp';
import { type CreateExtraModules, newPhoneMemory, startPhone } from './phone/startPhone';

// The simulated pods ask this module for the system. The real one needs the framework, which Node cannot read.
jest.mock('@/platform/device/os', () => ({ isIOS: () => false }));

const granted = (permissions: readonly string[]) =>
  Object.fromEntries(permissions.map((permission) => [permission, 'granted']));

/** The name of the pods' native module, which differs between the systems. */
const POD_MODULE = { android: 'RunvikBleApi', ios: 'Bluetooth' };

test.each(['android', 'ios'] as const)("uploads a pod's sessions: %s", async (system) => {
  const state = new ServerState();
  const server = createServer(state);
  const origin = await server.listen({ port: 0, host: '127.0.0.1' });

  const now = Date.now();
  const evenings = [recording(7, now - 3 * DAY_MS, 1), recording(8, now - 2 * DAY_MS, 1)];
  const pods = new SimulatedPods();
  pods.pods = [{ ...ownBrandPod(now), recordings: evenings }];
  const { commands } = pods;

  const memory = newPhoneMemory();
  const createExtraModules: CreateExtraModules = (sendEvent) => {
    pods.listen('ProgressEvent', (percent) => sendEvent('ProgressEvent', percent));
    return {
      [POD_MODULE[system]]: {
        ...commands,
        addListener: () => {},
        removeListeners: () => {},
        searchAndPair: (userId: number, token: string, version: string, url: string) =>
          commands.searchAndPair(userId, token, version, url.replace(PHONE_SERVER, origin)),
        getSession: async (...session: Parameters<typeof commands.getSession>) => {
          const path = await commands.getSession(...session);
          const bytes = Buffer.concat(piecesOfFile(path) ?? []);
          memory.files.set(`file://${path}`, bytes.toString('latin1'));
          return path;
        },
      },
      PermissionsAndroid: {
        checkPermission: async () => true,
        requestPermission: async () => 'granted',
        requestMultiplePermissions: async (permissions: readonly string[]) => granted(permissions),
      },
    };
  };

  const phone = startPhone(system, origin, memory, createExtraModules);
  await signIn(phone, player);
  await phone.see('homeScreen');
  const router = routerOf(phone);
  router.open('tracker');
  await phone.tap('Learn more about the Pods');
  await phone.settle();
  expect(router.currentScene()).toBe('kinetagKinetagOptionScreen');
  router.pop();
  for (const step of ['PAIR DEVICE', 'PAIR DEVICE', 'CONTINUE', 'NOT NOW', 'SYNC SESSIONS']) {
    await phone.tap(step);
    await phone.settle();
  }
  await phone.see('SET UP SESSIONS');
  const arrived = syncedSessionsOf(state).ofUser(player.userId);
  expect(arrived.map(({ uploadCount }) => uploadCount)).toEqual([1, 1]);
  expect(phone.takeFaults()).toEqual([]);
  await server.close();
});
