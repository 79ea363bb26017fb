import { waitFor } from '@testing-library/react-native';
import { keyValueStore, limitKeyValueStore } from '@/platform/memory/keyValueStore';
import {
  asyncRemoveOldKeys,
  clearKeyValueStore,
  removeUnsentData,
  retrieveData,
  storeData,
  USER_DATA_KEY,
} from './keyValueStorage';

const DAY_MS = 24 * 60 * 60 * 1000;

const answer = (dateAdded: number) => ({ request: { status: 200, data: 'x'.repeat(100) }, dateAdded });

const storedKeys = async () => (await keyValueStore.entries()).map(([key]) => key).sort();

afterEach(async () => {
  limitKeyValueStore(Number.POSITIVE_INFINITY);
  await keyValueStore.clear();
});

it('deletes the oldest answers when the store is full, but never the user', async () => {
  limitKeyValueStore(700);
  await storeData(USER_DATA_KEY, { userId: 7 });
  for (let day = 1; day <= 9; day += 1) {
    expect(await storeData(`day/${day}`, answer(day))).toBe(true);
  }
  expect(await storedKeys()).toContain('day/9');
  expect(await storedKeys()).not.toContain('day/1');
  // Values that are written at the same time share the space that was freed.
  const name = 'y'.repeat(300);
  await Promise.all([storeData(USER_DATA_KEY, { userId: 7, name }), storeData('day/10', answer(10))]);
  expect(await retrieveData(USER_DATA_KEY)).toEqual({ userId: 7, name });
  expect(await retrieveData('day/10')).toMatchObject({ dateAdded: 10 });
  expect(await storeData('too/large', answer(11).request.data.repeat(10))).toBe(false);
});

it('deletes the older value when the new one is too large to be stored', async () => {
  expect(await storeData('sessions', answer(1))).toBe(true);
  expect(await storeData('sessions', 'x'.repeat(1_000_000))).toBe(false);
  expect(await storedKeys()).toEqual([]);
});

it('deletes answers that are older than a month', async () => {
  const now = Date.now();
  await storeData('new', answer(now - 29 * DAY_MS));
  await storeData('old', answer(now - 32 * DAY_MS));
  await storeData('undated', { name: 'Ann' });
  asyncRemoveOldKeys();
  await waitFor(async () => expect(await storedKeys()).toEqual(['new', 'undated']));
});

it('keeps what is still to be sent after a sign-out, until the account is deleted', async () => {
  const keys = ['UNSENT_WORKOUTS_7', 'ANSWERED_7_rating', 'ANSWERED_77_rating', USER_DATA_KEY];
  await Promise.all(keys.map((key) => storeData(key, [1])));
  await clearKeyValueStore();
  expect(await storedKeys()).toEqual(['ANSWERED_77_rating', 'ANSWERED_7_rating', 'UNSENT_WORKOUTS_7']);
  await removeUnsentData(7);
  expect(await storedKeys()).toEqual(['ANSWERED_77_rating']);
});
