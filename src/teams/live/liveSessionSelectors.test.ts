import { createAppStore } from '@/app/createAppStore';
import {
  LIVE_DATA_SESSION_START,
  SORT_ORDER_CHANGED,
  type SortOrder,
  UPDATE_DEVICE_DATA,
} from './k5LiveSlice';
import { getDataQuality, lastSeenTime, selectSortedDataMetrics } from './liveSessionSelectors';

const NOW = new Date(2025, 9, 18, 18, 15, 0).getTime();

const shown = (sortOrder: SortOrder) => {
  const store = createAppStore();
  const device = { battery: 80, isInDownloadMode: false, timestamp: '2025-10-18 18:14:50' };
  store.dispatch(UPDATE_DEVICE_DATA({ 3: { ...device, name: 'A', distance: 300 } }, NOW - 300_000));
  store.dispatch(
    UPDATE_DEVICE_DATA({
      1: { ...device, name: 'C', distance: 600 },
      2: { ...device, name: 'B', distance: Number.NaN },
      4: { ...device, name: 'D', distance: 450.1234 },
    }),
  );
  store.dispatch(SORT_ORDER_CHANGED(sortOrder));
  return selectSortedDataMetrics(store.getState());
};

beforeEach(() => {
  jest.useFakeTimers({ now: NOW });
});
afterEach(() => {
  jest.useRealTimers();
});

test.each([
  ['alphabetical', ['A', 'B', 'C', 'D']],
  ['value', ['C', 'D', 'A', 'B']],
  ['lastSeen', ['C', 'D', 'B', 'A']],
] as const)('devices are listed by %s', (order, names) => {
  expect(shown(order)[0]?.devices.map(({ name }) => name)).toEqual(names);
});

test('each parameter has a page, on which the best device fills its bar', () => {
  const pages = shown('value');
  expect(pages.map(({ shortName }) => shortName)).toEqual([
    'Distance',
    'High Speed Dist.',
    'Vel. Efforts',
    'Accelerations',
    'Decelerations',
    'Max Vel.',
    'Player Load',
    'Red Zone Min.',
  ]);
  expect(pages[0]?.devices).toMatchObject([
    { percent: 100 },
    { percent: 75, value: 450.1234 },
    { percent: 50 },
    { percent: 0 },
  ]);
  expect(pages[1]?.devices[0]).toMatchObject({ value: 0, percent: 0 });
});

test.each([
  [29, 'high', undefined],
  [30, 'medium', undefined],
  [59, 'medium', undefined],
  [60, 'low', '18:14'],
  [-300, 'high', undefined],
  [undefined, 'low', '–'],
])('data that a device sent %s seconds ago has %s quality', (seconds, quality, lastSeen) => {
  const seenAt = seconds === undefined ? undefined : NOW - seconds * 1000;
  expect(getDataQuality(seenAt)).toBe(quality);
  expect(lastSeenTime(seenAt, NOW)).toBe(lastSeen);
});

test("the phone's clock decides whether a device still answers, and only devices of the session set the scale", () => {
  const store = createAppStore();
  const read = (id: string, timestamp: string, distance: number, secondsAgo: number) =>
    store.dispatch(
      UPDATE_DEVICE_DATA(
        { [id]: { name: id, battery: 80, isInDownloadMode: false, timestamp, distance } },
        NOW - secondsAgo * 1000,
      ),
    );
  const rows = () => {
    const devices = selectSortedDataMetrics(store.getState())[0]?.devices ?? [];
    return devices.map(({ name, percent, seenAt }) => [name, percent, getDataQuality(seenAt)]);
  };
  read('at home', '2025-10-18 18:10:00', 900, 300);
  store.dispatch(LIVE_DATA_SESSION_START(NOW - 100_000));
  expect(rows()).toEqual([['at home', 100, 'low']]);
  read('frozen', '2025-10-18 18:16:00', 300, 90);
  read('frozen', '2025-10-18 18:16:00', 300, 5);
  read('slow clock', '2019-01-01 00:00:10', 450, 90);
  read('slow clock', '2019-01-01 00:01:35', 600, 5);
  expect(rows()).toEqual([
    ['at home', 100, 'low'],
    ['frozen', 50, 'low'],
    ['slow clock', 100, 'high'],
  ]);
});
