import { RequestFailure } from '@/core/api/answers/RequestFailure';
import type { AppAction } from '@/core/store/AppThunk';
import { SET_USER_DATA } from '@/core/user/userDataSlice';
import { PodMode, podModeFromRaw } from './PodMode';
import type { PodRecord } from './PodRecord';
import * as actions from './podActions';
import { isRunvikPodFromLocalName, isStrivonPodFromLocalName } from './podBrand';
import { INITIAL_STATE, type PodState, podReducer } from './podSlice';

const pod: PodRecord = { uuid: 'a', localName: 'RUNVIK-1', lastSessionNumber: 4 };

const after = (changes: Partial<PodState>, ...dispatched: AppAction[]) =>
  dispatched.reduce<PodState>(podReducer, { ...INITIAL_STATE, ...changes });

test.each([
  [0, PodMode.Unknown],
  [2, PodMode.Charging],
  [4, PodMode.Standby],
  [8, PodMode.Active],
  [9, PodMode.Unknown],
  ['3', PodMode.Unknown],
])('the pod mode %p means %p', (rawMode, mode) => {
  expect(podModeFromRaw(rawMode)).toBe(mode);
});

test.each([
  { name: 'RUNVIK-41', isRunvik: true, isStrivon: false },
  { name: 'runvik-41', isRunvik: false, isStrivon: false },
  { name: 'TAV-POD 2', isRunvik: false, isStrivon: true },
  { name: '', isRunvik: false, isStrivon: true },
  { name: undefined, isRunvik: false, isStrivon: true },
])('the name $name shows the brand', ({ name, isRunvik, isStrivon }) => {
  expect([isRunvikPodFromLocalName(name), isStrivonPodFromLocalName(name)]).toEqual([isRunvik, isStrivon]);
});

test.each([
  { firmwareVersion: 'X1.23 build 7', latest: 'x1.23', batteryLevel: 80, isOffered: false },
  { firmwareVersion: 'X1.23 build 7', latest: 'X1.24', batteryLevel: 21, isOffered: true },
  { firmwareVersion: 'X1.23 build 7', latest: 'X1.24', batteryLevel: 20, isOffered: false },
  { firmwareVersion: 'X1.23 build 7', latest: 'X1.24', batteryLevel: null, isOffered: false },
  { firmwareVersion: 'X1.23', latest: 'X1.24', batteryLevel: 80, podMode: PodMode.Active, isOffered: false },
  { firmwareVersion: 'unknown', latest: 'X1.24', batteryLevel: 80, isOffered: false },
])(
  'a pod with firmware $firmwareVersion and $batteryLevel % battery is offered $latest: $isOffered',
  ({ latest, isOffered, ...reading }) => {
    const state = { podMode: PodMode.Charging, ...reading };
    expect(after(state, actions.FIRMWARE_LATEST_VERSION_SUCCESS(latest))).toMatchObject({
      canShowFirmwareUpdateAvailable: isOffered,
    });
  },
);

test('a pairing error is kept only once, and stays after the pod is unpaired', () => {
  const taken = actions.PAIRING_ERROR({
    reason: actions.PairingErrors.AlreadyRegistered,
    numDevicesFound: 2,
  });
  const unpaired = after({ pairedPod: pod, ownerId: 7 }, taken, taken, actions.UNPAIR_POD_SUCCESS());
  expect(unpaired).toMatchObject({ pairedPod: null, ownerId: 7, pairingErrors: [taken.payload] });
});

test('no change creates a pod while none is paired', () => {
  const state = after(
    {},
    arrival(5),
    actions.FLIGHT_MODE_UPDATED(true),
    actions.INSTALLED_FIRMWARE_VERSION_UPDATED('X1.24'),
    actions.HIDE_FIRMWARE_UPDATE(),
  );
  expect(state.pairedPod).toBeNull();
});

test("the demo account does not get the user's own pod", () => {
  const state = after({ ownerId: 1, pairedPod: pod }, SET_USER_DATA({ language: 'de' }));
  expect(state.pairedPod).toEqual(pod);
  expect(podReducer(state, SET_USER_DATA({ userId: 2 })).pairedPod).toBeNull();
});

const snapshot = (sessionNumber: number) => ({
  sessionNumber,
  estimatedNumMessages: 1,
  snapshotBuffer: '',
  startTime: 0,
});

const numbers = ({ snapshots }: PodState) =>
  snapshots?.map((session) => 'sessionNumber' in session && session.sessionNumber);

const arrival = (sessionNumber: number) =>
  actions.SYNC_SESSION_COMPLETE({
    snapshot: snapshot(sessionNumber),
    sessionId: 1000 + sessionNumber,
    sessionNumber,
  });

test('after a failed sync the missing sessions stay listed, and the next success includes those that had arrived', () => {
  const failed = after(
    { pairedPod: pod },
    actions.SYNC_START([5, 6, 7].map(snapshot)),
    arrival(5),
    arrival(6),
    actions.SYNC_FAILED({ error: new RequestFailure('unreachable'), hasCompleted: false }),
  );
  expect(failed).toMatchObject({
    completedSessions: null,
    syncedSuccessfully: false,
    failureReason: 'network',
  });
  expect(numbers(failed)).toEqual([7]);

  const unread = after(failed, actions.CHECKING_POD_RUNNING(), actions.CHECKING_POD_FAILED('Out of range'));
  expect(numbers(unread)).toEqual([7]);

  const synced = after(unread, actions.SYNC_START([snapshot(7)]), arrival(7), actions.SYNC_SUCCESS([1007]));
  expect(synced).toMatchObject({ completedSessions: [1005, 1006, 1007], snapshots: [] });
  expect(after(synced, actions.SYNC_START([]), actions.SYNC_SUCCESS([])).completedSessions).toEqual([]);
});

test("an error in the app's own code is not reported as an error of the pod", () => {
  expect(after({}, actions.CHECKING_POD_FAILED(new TypeError('x is undefined'))).failureReason).toBe('app');
  expect(after({}, actions.CHECKING_POD_FAILED(new Error('Out of range'))).failureReason).toBe('pod');
});

test('a notice of new sessions clears the outcome of the last sync', () => {
  const notice = { notificationType: actions.PodNoticeType.newSession, data: [snapshot(8)] };
  const synced = { syncedSuccessfully: true, completedSessions: [1007], progress: 100 };
  expect(after(synced, actions.NOTIFICATION_RECEIVED(notice))).toMatchObject({
    syncedSuccessfully: null,
    completedSessions: null,
    snapshots: notice.data,
  });
});

test('a sync that fails after its last session counts as successful', () => {
  const failure = (hasCompleted: boolean) => actions.SYNC_FAILED({ error: '', hasCompleted });
  expect(after({ isBusy: true }, failure(true))).toMatchObject({ syncedSuccessfully: true, isBusy: false });
  expect(after({}, failure(false)).syncedSuccessfully).toBe(false);
});
