import { waitFor } from '@testing-library/react-native';
import { createApi } from '@/core/api/Api';
import { cacheAnswer } from '@/core/api/offlineCache';
import { ConnectivityManager } from '@/core/connectivity/ConnectivityManager';
import { currentSession } from '@/core/session/session';
import { calendarFormats } from './calendarFormats';
import { PageLoader } from './PageLoader';
import { titleDayOf } from './useSyncedPagers';

const { day, week, month } = calendarFormats;

test.each([
  ['a Sunday night', week, Date.UTC(2026, 4, 3, 23, 59), Date.UTC(2026, 3, 27)],
  ['a Monday', week, Date.UTC(2026, 4, 4), Date.UTC(2026, 4, 4)],
  ['a time on a day', day, Date.UTC(2026, 4, 3, 23, 59), Date.UTC(2026, 4, 3)],
  ['a month that begins on a Monday', month, Date.UTC(2026, 5, 30), Date.UTC(2026, 5, 1)],
  ['a month that begins on a Sunday', month, Date.UTC(2026, 1, 28), Date.UTC(2026, 0, 26)],
  ['a December', month, Date.UTC(2026, 11, 31), Date.UTC(2026, 10, 30)],
])('the page of %s begins on the right day', (_case, { pageOf, startOf }, moment, start) => {
  expect(startOf(pageOf(moment))).toBe(start);
});

test('a week has the month of the selected day as its title, or of its Friday if no day in it is selected', () => {
  const monday = Date.UTC(2026, 5, 29);
  const tuesday = Date.UTC(2026, 5, 30);
  expect(titleDayOf(monday, tuesday)).toBe(tuesday);
  expect(titleDayOf(monday, Date.UTC(2026, 5, 28))).toBe(Date.UTC(2026, 6, 3));
});

test('the page after February is March, even if the page of February begins with days of January', () => {
  const february = month.pageOf(Date.UTC(2026, 1, 1));
  expect(month.startOf(february + 1)).toBe(Date.UTC(2026, 1, 23));
  expect(month.pageOf(Date.UTC(2027, 0, 1)) - month.pageOf(Date.UTC(2026, 11, 1))).toBe(1);
});

test('a page and its neighbours load once, and those that failed load again when the user comes near', async () => {
  const requestedPages: number[] = [];
  let isOnline = false;
  const loader = new PageLoader(10, 1, async (page) => {
    requestedPages.push(page);
    return isOnline;
  });
  loader.loadAround(10);
  await Promise.resolve();
  expect(requestedPages.splice(0)).toEqual([10, 11, 9]);
  await new Promise(process.nextTick);
  expect(loader.statusOf(11)).toBe('failed');

  isOnline = true;
  loader.loadAround(11);
  expect(requestedPages.splice(0)).toEqual([11, 12, 10]);
  await new Promise(process.nextTick);
  expect([9, 11].map((page) => loader.statusOf(page))).toEqual(['failed', 'arrived']);
  loader.tryAgain();
  expect(requestedPages).toEqual([]);
  loader.reload();
  expect(requestedPages).toEqual([11, 12, 10]);
});

test('a page from the cache is loaded again once there is a network, and stays when that fails', async () => {
  const requestedPages: number[] = [];
  cacheAnswer('test/stored', { status: 200, data: {} });
  const loader = new PageLoader(10, 0, async (page) => {
    requestedPages.push(page);
    const isFirst = requestedPages.length === 1;
    if (isFirst) await createApi(currentSession).get('test/stored');
    return isFirst;
  });
  const network = ConnectivityManager.getInstance();
  network.setNoInternet();
  loader.loadAround(10);
  await waitFor(() => expect(loader.statusOf(10)).toBe('arrived'));
  loader.tryAgain();
  expect(requestedPages).toHaveLength(1);
  network.setHasInternet();
  for (const times of [2, 3]) {
    loader.tryAgain();
    expect(loader.statusOf(10)).toBe('arrived');
    await new Promise(process.nextTick);
    expect(requestedPages).toHaveLength(times);
  }
  expect(loader.statusOf(10)).toBe('arrived');
  network.removeConnectivityEventsIfNeeded();
});
