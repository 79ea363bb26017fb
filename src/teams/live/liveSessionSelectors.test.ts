import { createAppStore } from '@/app/createAppStore';
import { SORT_ORDER_CHANGED, type SortOrder, UPDATE_DEVICE_DATA } from './k5LiveSlice';
import { getDataQuality, selectSortedDataMetrics, timeOfSilence } from './liveSessionSelectors';

const NOW = new Date(2025, 9, 18, 18, 15, 0).getTime();

const shown = (sortOrder: SortOrder) => {
  const store = createAppStore();
  const device = { battery: 80, isInDownloadMode: false, timestamp: '2025-10-18 18:14:50' };
  store.dispatch(
    UPDATE_DEVICE_DATA({
      1: { ...device, name: 'C', distance: 600 },
      2: { ...device, name: 'B', distance: Number.NaN },
      3: { ...device, name: 'A', distance: 300, timestamp: '2025-10-18 18:10:00' },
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
  ['2025-10-18 18:14:31', 'high', undefined],
  ['2025-10-18 18:14:30', 'medium', undefined],
  ['2025-10-18 18:14:01', 'medium', undefined],
  ['2025-10-18 18:14:00', 'low', '18:14'],
  ['2025-10-18 18:20:00', 'high', undefined],
  ['soon', 'low', '–'],
  [undefined, 'low', '–'],
])('a reading of %s is worth %s', (timestamp, quality, silence) => {
  expect(getDataQuality(timestamp)).toBe(quality);
  expect(timeOfSilence(timestamp, NOW)).toBe(silence);
});
