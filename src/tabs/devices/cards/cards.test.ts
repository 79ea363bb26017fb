import type { FlashState } from '@/pod/link/flashSlice';
import { DataTransferMode, PodMode } from '@/pod/PodMode';
import { DeviceType, type PodRecord } from '@/pod/PodRecord';
import { INITIAL_STATE, type PodState } from '@/pod/podSlice';
import { podLightOf } from '@/tabs/devices/picture/podLightOf';
import type { TrackerActions } from '@/tabs/devices/TrackerActions';
import { getCTAData } from './getCTAData';
import { getPodData } from './getPodData';

/** Actions that do nothing. Each function has its action's name, by which the tests recognise it. */
const actions = new Proxy({} as TrackerActions, {
  get: (_target, name) => Object.defineProperty(() => {}, 'name', { value: name }),
});

const taken = { reason: 0 } as const;
const unread = { reason: 1, uuid: 'b7' } as const;
const noFlash: FlashState = { progress: null, isSilent: false, isStuck: false };
const session = { sessionNumber: 7, estimatedNumMessages: 1, snapshotBuffer: '', startTime: 0 };

const ownPod: PodRecord = { uuid: 'b7', localName: 'RUNVIK-4101', deviceType: DeviceType.RUNVIK };
const newerPod: PodRecord = { uuid: 'ORB-731', localName: 'ORB-731', deviceType: DeviceType.K5 };

const ready: PodState = { ...INITIAL_STATE, pairedPod: ownPod, podMode: PodMode.Standby, batteryLevel: 84 };
const synced: Partial<PodState> = { syncedSuccessfully: true, progress: 100 };

/** `actions` holds the main button's action, then the second one's. Null stands for no button. */
type Case = [state: Partial<PodState>, heading: string, actions: (keyof TrackerActions | null)[]];

const cases: Case[] = [
  [{ isPairing: true, isBusy: true, pairedPod: null }, 'Pairing', ['cancelPairing']],
  [{ podPairedSuccessfully: true }, 'Pod paired', ['resetPodPairSuccessState']],
  [
    { podPairedSuccessfully: false, pairingErrors: [taken, unread] },
    'Pairing Failed',
    ['handleStartPairing', 'resetPodPairSuccessState'],
  ],
  [
    { podPairedSuccessfully: false, pairingErrors: [], failureReason: 'notFound' },
    'Pod not found',
    ['handleStartPairing', 'resetPodPairSuccessState'],
  ],
  [{ ...synced, pairedPod: { ...ownPod, isFlightMode: true } }, 'Pod in Airplane mode', ['refresh']],
  [{ ...synced, completedSessions: [1001] }, 'Syncing Complete', ['handleSessionSetup']],
  [{ ...synced, completedSessions: [] }, 'No Data Available', ['refresh']],
  [{ syncedSuccessfully: false }, 'Syncing Failed', ['retryHandleSyncSessions', 'lookForSessions']],
  [
    { syncedSuccessfully: false, arrivedSessions: [1001] },
    'Syncing Failed',
    ['retryHandleSyncSessions', 'handleSessionSetup'],
  ],
  [{ syncedSuccessfully: false, sessionSetup: true }, 'Pod Active', ['lookForSessions']],
  [{ firmwareUpdatedSuccessfully: true }, 'Update complete', ['resetFirmwareUpdateSuccessState']],
  [{ firmwareUpdatedSuccessfully: false }, 'Update failed', ['handleUpdateFirmware', 'leaveFailedUpdate']],
  [{ podMode: PodMode.Unknown }, 'No Halvorn One Pod found', ['connect']],
  [{ podMode: PodMode.Unknown, isBusy: true }, 'Looking for your pod', ['connect']],
  [{ podMode: PodMode.Unknown, failureReason: 'network' }, 'No internet connection', ['connect']],
  [{ failureReason: 'server' }, "Couldn't check for new sessions", ['lookForSessions']],
  [{ failureReason: 'pod', snapshots: [] }, 'Pod Active', ['lookForSessions']],
  [{ dataTransferMode: DataTransferMode.Syncing, snapshots: [session] }, 'Syncing in progress', []],
  [{ dataTransferMode: DataTransferMode.UpdatingFirmware }, 'Update in progress', []],
  [{ podMode: PodMode.Active, snapshots: [session] }, 'Your pod is recording', [null, 'refresh']],
  [
    { canShowFirmwareUpdateAvailable: true, snapshots: [session] },
    'New firmware found',
    ['handleUpdateFirmware', 'hideFirmwareUpdate'],
  ],
  [{ pairedPod: newerPod, canShowFirmwareUpdateAvailable: true }, 'Pod Active', ['k5ScanForSessions']],
  [{ snapshots: [session] }, '1 new session found', ['handleSyncSessions', 'lookForSessions']],
  [
    { pairedPod: newerPod, snapshots: [session, session] },
    '2 new sessions found',
    ['handleSyncSessions', 'k5ScanForSessions'],
  ],
  [{ podMode: PodMode.Charging, batteryLevel: 100 }, 'Halvorn One Pod Charged', ['lookForSessions']],
  [{ podMode: PodMode.Charging, batteryLevel: null }, 'Halvorn One Pod Charging', ['lookForSessions']],
  [{ batteryLevel: 20 }, 'Low Battery', ['lookForSessions']],
  [{ batteryLevel: 21 }, 'Pod Active', ['lookForSessions']],
  [{ batteryLevel: 0 }, 'Pod Active', ['lookForSessions']],
];

const cardFor = (pod: Partial<PodState>, showNoNewSessionsFound = false, flash = noFlash) =>
  getPodData({ pod: { ...ready, ...pod }, flash, showNoNewSessionsFound, actions });

it.each(cases)('%j shows "%s"', (state, heading, [main, second]) => {
  const card = cardFor(state);
  expect(card.heading.text).toBe(heading);
  expect(card.mainButton?.onPress.name).toBe(main ?? undefined);
  expect(card.secondaryButton?.onPress.name).toBe(second);
});

const instructionFor = (pod: Partial<PodState>) => cardFor(pod).instruction;

/** The text says what failed, what to do, and how many sessions are still on the pod. */
it.each<[Partial<PodState>, RegExp]>([
  [
    { failureReason: 'pod', snapshots: [session] },
    /^The connection to your pod.*phone\.\n1 session is still on/,
  ],
  [
    { failureReason: 'network', snapshots: [session, session] },
    /^No internet.*reception.*\n2 sessions are still on/,
  ],
  [{ failureReason: 'server', snapshots: null }, /^There's a problem on our server\. Wait .* try again\.$/],
  [{ failureReason: 'signIn' }, /^Your sign-in has expired\. Sign out .* sign in again\.$/],
  [{ failureReason: 'app' }, /^An error occurred\. Try again later\.$/],
  [
    { failureReason: 'sessions', snapshots: [session] },
    /^Not every session .*later\.\n1 session is still on/,
  ],
])('explains a failed sync: %j', (pod, instruction) => {
  expect(instructionFor({ syncedSuccessfully: false, ...pod })).toMatch(instruction);
});

it('says that sessions are waiting even while it offers new firmware', () => {
  const instruction = instructionFor({ canShowFirmwareUpdateAvailable: true, snapshots: [session] });
  expect(instruction).toMatch(/^1 session is still on/);
  expect(instructionFor({ canShowFirmwareUpdateAvailable: true, snapshots: null })).toMatch(
    /^Couldn't check/,
  );
});

it('shows an update that began before the last sign-out, and says when it has come to a halt', () => {
  const unread = { podMode: PodMode.Unknown, isBusy: true };
  const card = (isSilent: boolean, isStuck = false) =>
    cardFor(unread, false, { progress: 35, isSilent, isStuck });
  expect(card(false)).toMatchObject({ heading: { text: 'Update in progress', showProgress: true } });
  expect(card(false).mainButton).toBeUndefined();
  expect(card(true).instruction).toMatch(/^The connection to your pod was lost/);
  expect(card(true, true).instruction).toMatch(/Leave your pod on the charging dock, then close the app/);
});

it('explains why fewer sessions were synced than were found', () => {
  expect(instructionFor({ ...synced, completedSessions: [1001] })).toBe('');
  expect(instructionFor({ ...synced, completedSessions: [1001], emptySessions: 1 })).toMatch(/^1 .*empty/);
  expect(instructionFor({ ...synced, completedSessions: [], emptySessions: 2 })).toMatch(/^2 .*empty/);
  expect(instructionFor({ ...synced, completedSessions: [], refusedSessions: 1 })).toMatch(
    /^Our server can't read 1/,
  );
  expect(instructionFor({ ...synced, completedSessions: [] })).toMatch(/already synced/);
});

it('says that no new sessions were found only if there are none', () => {
  const heading = (snapshots: PodState['snapshots']) => cardFor({ snapshots }, true).heading.text;
  expect([heading([]), heading([session])]).toEqual(['No new sessions found', '1 new session found']);
  expect(cardFor({ snapshots: [], refusedSessions: 1 }, true).instruction).toMatch(
    /^Our server can't read 1/,
  );
  expect(instructionFor({ podMode: PodMode.Charging, refusedSessions: 1 })).toMatch(
    /^Our server can't read 1/,
  );
});

it.each([
  [[taken], 'Halvorn One Pod found, but it is already paired to another user.'],
  [
    [{ ...taken, numDevicesFound: 2 }],
    'Found 2 Halvorn One Pods, but they are already paired to other users.',
  ],
  [
    [
      { ...taken, uuid: 'a' },
      { ...taken, uuid: 'b' },
    ],
    'Found 2 Halvorn One Pods, but they are already paired to other users.',
  ],
])('says how many pods were found that belong to other users: %j', (pairingErrors, instruction) => {
  expect(instructionFor({ podPairedSuccessfully: false, pairingErrors })).toBe(instruction);
});

it.each([
  [{ bluetooth: false, location: false, isPodPaired: true }, 'handleTurnOnBluetooth'],
  [{ bluetooth: true, location: false, isPodPaired: false }, 'openAndroidSettings'],
  [{ bluetooth: true, location: true, isPodPaired: true }, 'resetPodInVestState'],
  [{ bluetooth: true, location: true, isPodPaired: false }, 'handleStartPairing'],
  [{ bluetooth: true, location: true, isPodPaired: false, noPodReason: 'notYours' }, 'handleStartPairing'],
  [{ bluetooth: true, location: true, isPodPaired: false, noPodReason: 'network' }, 'loadMissingPod'],
] as const)('asks the user for what is missing: %j', ({ bluetooth, location, ...situation }, action) => {
  const bleStatus = { bluetoothAdapterEnabled: bluetooth, locationPermissionEnabled: location };
  const callToAction = getCTAData({ bleStatus, showPodInVestMessage: true, ...situation }, actions);
  expect(callToAction?.onPress.name).toBe(action);
});

const lit = {
  isBusy: false,
  isPairing: false,
  podMode: 0,
  dataTransferMode: 0,
  progress: 0,
  batteryLevel: 60,
} as const;

it.each([
  [{ isPairing: true, podMode: 3 }, 'connecting'],
  [{ dataTransferMode: 1, podMode: 3 }, 'dataTransfer'],
  [{ podMode: 3, isBusy: true }, 'recording'],
  [{ isBusy: true }, 'connecting'],
  [{}, null],
  [{ podMode: 1, batteryLevel: 100 }, 'fullBattery'],
  [{ podMode: 1 }, 'charging'],
  [{ podMode: 2, batteryLevel: 20 }, 'lowBattery'],
  [{ podMode: 2, batteryLevel: 21 }, null],
] as const)("the pod's light for %j is %s", (pod, light) => {
  expect(podLightOf({ ...lit, ...pod })).toBe(light);
});
