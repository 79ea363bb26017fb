import { waitFor } from '@testing-library/react-native';
import { createApi } from '@/core/api/Api';
import { cacheAnswer } from '@/core/api/offlineCache';
import { ConnectivityManager } from '@/core/connectivity/ConnectivityManager';
import { currentSession } from '@/core/session/session';
import { calendarFormats } from './calendarFormats';
import { PageLoader } from './PageLoads';
import { titleDayOf } from './useSyncedPagers';

const { day, week, month } = calendarFormats;

test.each([
  ['a Sunday night', week, Date.UTC(2026, 4, 3, 23, 59), Date.UTC(2026, 3, 27)],
  ['a Monday', week, Date.UTC(2026, 4, 4), Date.UTC(2026, 4, 4)],
  ['a moment of a day', day, Date.UTC(2026, 4, 3, 23, 59), Date.UTC(2026, 4, 3)],
  ['a month that begins on a Monday', month, Date.UTC(2026, 5, 30), Date.UTC(2026, 5, 1)],
  ['a month that begins on a Sunday', month, Date.UTC(2026, 1, 28), Date.UTC(2026, 0, 26)],
  ['a December', month, Date.UTC(2026, 11, 31), Date.UTC(2026, 10, 30)],
])('the page of %s begins where it should', (_case, { pageOf, startOf }, moment, start) => {
  expect(startOf(pageOf(moment))).toBe(start);
});

test('a week has the month of the selected day as its title, or of its Friday if no day in it is selected', () => {
  const monday = Date.UTC(2026, 5, 29);
  const tuesday = Date.UTC(2026, 5, 30);
  expect(titleDayOf(monday, tuesday)).toBe(tuesday);
  expect(titleDayOf(monday, Date.UTC(2026, 5, 28))).toBe(Date.UTC(2026, 6, 3));
});

test('after February comes March, though February begins on a page of January', () => {
  const february = month.pageOf(Date.UTC(2026, 1, 1));
  expect(month.startOf(february + 1)).toBe(Date.UTC(2026, 1, 23));
  expect(month.pageOf(Date.UTC(2027, 0, 1)) - month.pageOf(Date.UTC(2026, 11, 1))).toBe(1);
});

test('a page and its neighbours load once, and those that failed load again when the user comes near', async () => {
  const asked: number[] = [];
  let isOnline = false;
  const loads = new PageLoader(10, 1, async (page) => {
    asked.push(page);
    return isOnline;
  });
  loads.show(10);
  await Promise.resolve();
  expect(asked.splice(0)).toEqual([10, 11, 9]);
  await new Promise(process.nextTick);
  expect(loads.statusOf(11)).toBe('failed');

  isOnline = true;
  loads.show(11);
  expect(asked.splice(0)).toEqual([11, 12, 10]);
  await new Promise(process.nextTick);
  expect([9, 11].map((page) => loads.statusOf(page))).toEqual(['failed', 'arrived']);
  loads.tryAgain();
  expect(asked).toEqual([]);
  loads.reload();
  expect(asked).toEqual([11, 12, 10]);
});

test('a page from the cache is loaded again once there is a network, and stays when that fails', async () => {
  const asked: number[] = [];
  cacheAnswer('test/stored', { status: 200, data: {} });
  const loads = new PageLoader(10, 0, async (page) => {
    asked.push(page);
    const isFirst = asked.length === 1;
    await (isFirst && createApi(currentSession).get('test/stored'));
    return isFirst;
  });
  const network = ConnectivityManager.getInstance();
  network.setNoInternet();
  loads.show(10);
  await waitFor(() => expect(loads.statusOf(10)).toBe('arrived'));
  loads.tryAgain();
  expect(asked).toHaveLength(1);
  network.setHasInternet();
  for (const times of [2, 3]) {
    loads.tryAgain();
    expect(loads.statusOf(10)).toBe('arrived');
    await new Promise(process.nextTick);
    expect(asked).toHaveLength(times);
  }
  expect(loads.statusOf(10)).toBe('arrived');
  network.removeConnectivityEventsIfNeeded();
});
