// biome-ignore lint/correctness/useReactNativePlatformComponents: The questions are Android's own.
import { type Permission, type PermissionStatus, PermissionsAndroid, Platform } from 'react-native';
import { readPhoneBuild } from '../../../scripts/jest/phoneBuild';
import { askForBluetooth, askForLocation } from './podPermissions.android';

const { BLUETOOTH_SCAN, BLUETOOTH_CONNECT, ACCESS_COARSE_LOCATION, ACCESS_FINE_LOCATION } =
  PermissionsAndroid.PERMISSIONS;

/** What the user was asked for, and how to answer. */
let questions: { permissions: Permission[]; answer: (status: PermissionStatus) => void }[];

beforeEach(() => {
  questions = [];
  jest.spyOn(PermissionsAndroid, 'requestMultiple').mockImplementation(
    (permissions) =>
      new Promise((resolve) => {
        const answer = (status: PermissionStatus) =>
          resolve(Object.fromEntries(permissions.map((name) => [name, status])) as never);
        questions.push({ permissions, answer });
      }),
  );
});

afterEach(() => jest.restoreAllMocks());

const onAndroid = (apiLevel: number) => jest.spyOn(Platform, 'Version', 'get').mockReturnValue(apiLevel);
const nextTick = () => new Promise((resolve) => setImmediate(resolve));

test('the user is asked one question at a time, and each only once', async () => {
  onAndroid(34);
  const answers = Promise.all([askForBluetooth(), askForLocation(), askForBluetooth(), askForLocation()]);
  await nextTick();
  expect(questions.map(({ permissions }) => permissions)).toEqual([[BLUETOOTH_SCAN, BLUETOOTH_CONNECT]]);
  questions[0]?.answer('denied');
  await nextTick();
  expect(questions[1]?.permissions).toEqual([ACCESS_COARSE_LOCATION, ACCESS_FINE_LOCATION]);
  questions[1]?.answer('granted');
  expect(await answers).toEqual([false, true, false, true]);
  expect(questions).toHaveLength(2);
});

test('before Android 12 the user is not asked for Bluetooth', async () => {
  onAndroid(30);
  expect(await askForBluetooth()).toBe(true);
  expect(questions).toEqual([]);
});

test('the build declares every permission that the app asks for', () => {
  const declared = readPhoneBuild().manifest['uses-permission']?.map(({ $ }) => $);
  const names = [BLUETOOTH_SCAN, BLUETOOTH_CONNECT, ACCESS_COARSE_LOCATION, ACCESS_FINE_LOCATION];
  const old = ['android.permission.BLUETOOTH', 'android.permission.BLUETOOTH_ADMIN'];
  expect(declared).toEqual(
    expect.arrayContaining([
      ...names.map((name) => ({ 'android:name': name })),
      ...old.map((name) => ({ 'android:name': name, 'android:maxSdkVersion': '30' })),
    ]),
  );
});
