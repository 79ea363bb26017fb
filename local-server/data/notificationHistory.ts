import { OPEN_SCREEN } from './notificationTypes';

const HOUR = 3_600_000;
const DAY = 24 * HOUR;

const opens = (screen: string) => ({ notificationType: OPEN_SCREEN, screen });
const opensNothing = {};

/** Age in milliseconds, title, text and additional data. */
const NOTIFICATIONS: readonly (readonly [number, string, string, Readonly<Record<string, unknown>>])[] = [
  [40 * 60_000, 'Your session is ready', 'See how far and how fast you went.', opens('sessionCards')],
  [5 * HOUR, 'You moved up', 'Three places in the distance ranking of this month.', opens('leaderboards')],
  [1.2 * DAY, 'A new best', 'You have never covered more ground in a match.', opens('profile')],
  [2.5 * DAY, 'Match on Sunday', 'Charge your pod the evening before.', opens('tracker')],
  [4 * DAY, 'Your session is ready', 'See how far and how fast you went.', opens('sessionCards')],
  [6 * DAY, 'Plan your week', 'Tell us when you train and play.', opens('scheduler')],
  [9 * DAY, 'Your session is ready', 'See how far and how fast you went.', opens('sessionCards')],
  [12 * DAY, 'Your week', 'Four sessions, 24 kilometres. Well done.', opens('profile')],
  [15 * DAY, 'Scheduled maintenance', 'Uploads may take longer on Sunday night.', opensNothing],
  [19 * DAY, 'Your session is ready', 'See how far and how fast you went.', opens('sessionCards')],
  [26 * DAY, 'Your week', 'Three sessions, 19 kilometres.', opens('profile')],
  [33 * DAY, 'Your session is ready', 'See how far and how fast you went.', opens('sessionCards')],
  [60 * DAY, 'New rankings', 'Compare yourself with players of your age.', opens('leaderboards')],
  [420 * DAY, 'Welcome to Halvorn One', 'Wear your pod at your next training session.', opens('tracker')],
];

/** The notifications that a player already has at the first start. Only the newest has not been seen yet. */
export const notificationHistory = (now: number) =>
  NOTIFICATIONS.map(([age, title, description, additionalData], index) => {
    const isSeen = index === 0 ? (0 as const) : (1 as const);
    return {
      sentAt: now - age,
      title,
      description,
      additionalData,
      hasBeenSeen: isSeen,
      hasBeenClicked: isSeen,
    };
  });
