import { createAppStore } from '@/app/createAppStore';
import { logoutUser } from '@/auth/session/sessionEnd';
import { loginNormalUser } from '@/auth/signIn/signIn';
import { SET_NOTIFICATION_CLICKED, SET_NOTIFICATIONS_SEEN, TEAMS } from '@/core/api/endpoints';
import { LOAD_SYSTEM_SETTINGS_SUCCESS } from '@/core/appSettings/utilSlice';
import { parseData } from '@/core/data/parseData';
import type { AppStore } from '@/core/store/appStore';
import { MILLIS_IN_DAY, MILLIS_IN_MINUTE } from '@/core/time/time';
import { changeLanguage } from '@/i18n/translate';
import { attentionOf } from '../../../../local-server/Attention';
import { credentialsOf, player } from '../../../../local-server/data/accounts';
import { startObservedServer } from '../../../../local-server/startObservedServer';
import { passTime, useTestClock } from '../../../../scripts/jest/passTime';
import { AppNotification } from './AppNotification';
import { ageText } from './ageText';
import {
  getUserMoreNotifications,
  getUserNotifications,
  setNotificationClicked,
  setNotificationsSeen,
} from './appNotifications';
import {
  APP_NOTIFICATION_PREVIEWED,
  APP_NOTIFICATIONS_OPENED,
  APP_NOTIFICATIONS_RECEIVED,
  selectPreview,
  selectUnseenCount,
} from './appNotificationsSlice';
import { pollForNotifications } from './notificationPolling';
import { receivePush } from './receivePush';

let server: Awaited<ReturnType<typeof startObservedServer>>;
let store: AppStore;

beforeEach(async () => {
  useTestClock();
  server = await startObservedServer();
  store = createAppStore();
  await store.dispatch(loginNormalUser(credentialsOf(player)));
});

afterEach(async () => {
  jest.useRealTimers();
  await server.close();
});

const listed = () => store.getState().appNotifications.notifications;
const push = (notificationToken: string | undefined, more: object = {}) =>
  store.dispatch(
    receivePush(
      { title: 'Match moved', additionalData: { notificationToken, notificationType: 2, ...more } },
      false,
    ),
  );

it('loads the page after the last notification that the server sent, without duplicates', async () => {
  await store.dispatch(getUserNotifications(10));
  expect(listed()).toHaveLength(10);
  push('from-push');
  const more = () => store.dispatch(getUserMoreNotifications(10));
  await Promise.all([more(), more()]);
  expect(listed()).toHaveLength(15);
  expect(new Set(listed().map(({ notificationToken }) => notificationToken)).size).toBe(15);
});

it('keeps the older pages while the list is open, and drops them afterwards', async () => {
  store.dispatch(APP_NOTIFICATIONS_OPENED(true));
  await store.dispatch(getUserNotifications(10));
  await store.dispatch(getUserMoreNotifications(10));
  const all = listed().length;
  expect(all).toBeGreaterThan(10);
  await store.dispatch(getUserNotifications(10));
  expect(listed()).toHaveLength(all);
  // So many are new that the first page contains none of the known ones.
  const { notifications } = store.getState().appNotifications;
  const newOnes = notifications.map((known) => ({
    ...known,
    notificationToken: `new-${known.notificationToken}`,
  }));
  store.dispatch(APP_NOTIFICATIONS_RECEIVED(newOnes.slice(0, 10)));
  expect(listed()).toHaveLength(10);
  store.dispatch(APP_NOTIFICATIONS_OPENED(false));
  await store.dispatch(getUserNotifications(20));
  await store.dispatch(getUserNotifications(10));
  expect(listed()).toHaveLength(10);
});

it('lists a push first, in place of an older copy, and never lists one without a token', () => {
  push('a');
  push('b');
  push('a', { text: 'new' });
  push(undefined);
  expect(listed().map(({ notificationToken }) => notificationToken)).toEqual(['a', 'b']);
  expect(selectPreview(store.getState())?.additionalData).toMatchObject({ text: 'new' });
  expect(selectUnseenCount(store.getState())).toBe(2);
});

it('shows the banner again only after another notification has come, even one without a title', () => {
  push('a');
  push('b');
  store.dispatch(APP_NOTIFICATION_PREVIEWED());
  store.dispatch(setNotificationClicked('b'));
  expect(selectPreview(store.getState())).toBeNull();
  store.dispatch(receivePush({ additionalData: { notificationToken: 'c' } }, false));
  expect(selectPreview(store.getState())?.notificationToken).toBe('c');
  store.dispatch(APP_NOTIFICATION_PREVIEWED());
  // The user has opened this one already.
  store.dispatch(receivePush({ additionalData: { notificationToken: 'd', notificationType: 1 } }, true));
  expect(selectPreview(store.getState())?.notificationToken).toBe('c');
});

it('keeps notifications marked as seen when the server could not save it, and encodes tokens in addresses', async () => {
  await store.dispatch(getUserNotifications(10));
  const token = listed()[0]?.notificationToken ?? '';
  server.answerNext(SET_NOTIFICATION_CLICKED({ notificationToken: token }), 500, 500);
  server.answerNext(SET_NOTIFICATIONS_SEEN, 500, 500);
  store.dispatch(setNotificationClicked(token));
  store.dispatch(setNotificationsSeen([token]));
  store.dispatch(setNotificationClicked('..'));
  store.dispatch(setNotificationClicked('../seen'));
  await passTime(500);
  expect(server.requestsTo('notifications/..%2Fseen/clicked')).toHaveLength(1);
  expect(attentionOf(server.state).notificationsOf(player)[0]).toMatchObject({ hasBeenClicked: 0 });

  await store.dispatch(getUserNotifications(10));
  expect(listed()[0]).toMatchObject({ hasBeenSeen: true, hasBeenClicked: true });
  expect(selectUnseenCount(store.getState())).toBe(0);
});

it('refreshes the teams once for all changes within ten seconds', async () => {
  const requestCount = () => server.requestsTo(TEAMS).length;
  for (const notificationType of [3, 3, 3, '3']) {
    push('team', { notificationType });
  }
  await passTime(9500);
  expect(requestCount()).toBe(0);
  await passTime(1000);
  expect(requestCount()).toBe(1);
  // A type that comes as a text has no action.
  push('text', { notificationType: '3' });
  await passTime(11_000);
  expect(requestCount()).toBe(1);
  expect(listed()[0]?.notificationToken).toBe('text');
});

it('loads the notifications at intervals on a phone without pushes, until the sign-out', async () => {
  const requestCount = () => server.requestsTo('notifications/null').length;
  store.dispatch(LOAD_SYSTEM_SETTINGS_SUCCESS({ notificationPollingInterval: 60 }));
  await store.dispatch(pollForNotifications(true));
  await passTime(121_000);
  expect(requestCount()).toBe(2);
  await store.dispatch(logoutUser());
  await passTime(61_000);
  expect(requestCount()).toBe(2);
});

it.each([
  ['without a zone, which is UTC', '2026-06-15 12:00:00'],
  ['in UTC', '2026-06-15T12:00:00.000Z'],
  ['in another zone', '2026-06-15T14:00:00+02:00'],
])('reads a time %s', (_which, dateCreated) => {
  expect(parseData(AppNotification, { dateCreated })?.dateCreated).toBe(Date.UTC(2026, 5, 15, 12));
});

it('shows how long ago a notification came', () => {
  const now = Date.UTC(2026, 5, 15, 12);
  const ages = {
    'Just now': -MILLIS_IN_MINUTE,
    '59 minutes ago': 59.9 * MILLIS_IN_MINUTE,
    '1 hour ago': 90 * MILLIS_IN_MINUTE,
    '23 hours ago': 23.5 * 60 * MILLIS_IN_MINUTE,
    '1 day ago': 1.9 * MILLIS_IN_DAY,
    '5 days ago': 5 * MILLIS_IN_DAY,
    '09 Jun': 6 * MILLIS_IN_DAY,
    '10 Jun 2025': 370 * MILLIS_IN_DAY,
  };
  expect(Object.values(ages).map((age) => ageText(now - age, now))).toEqual(Object.keys(ages));

  // Thirteen hours ahead of UTC, the next day has begun.
  const offset = jest.spyOn(Date.prototype, 'getTimezoneOffset').mockReturnValue(-13 * 60);
  expect(ageText(now - 6 * MILLIS_IN_DAY, now)).toBe('10 Jun');
  offset.mockRestore();
  changeLanguage('de');
  expect(ageText(now - 55 * MILLIS_IN_MINUTE, now)).toBe('vor 55 Minuten');
  changeLanguage('en');
});
