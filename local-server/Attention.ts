import { randomUUID } from 'node:crypto';
import { notificationHistory } from './data/notificationHistory';
import { REFRESH_TEAM_DATA } from './data/notificationTypes';
import { type Account, perServer, type ServerState } from './ServerState';

export interface Notification {
  notificationrunvikId: number;
  notificationToken: string;
  title: string;
  description: string;
  hasBeenSeen: 0 | 1;
  hasBeenClicked: 0 | 1;
  /** The time in UTC, written without a time zone. */
  dateCreated: string;
  additionalData: Readonly<Record<string, unknown>>;
}

export interface Push {
  title: string;
  body: string;
  additionalData: Readonly<Record<string, unknown>>;
  /** True for a push that the user has opened from the phone's notification list. */
  isOpened: boolean;
}

/** A piece of news, a rating or a survey, which the app shows to each user until they have answered it. */
export interface PopUp {
  id: number;
  kind: 'news' | 'featureRating' | 'review' | 'survey';
  answeredBy: Set<number>;
}

const utcText = (moment: number) => new Date(moment).toISOString().slice(0, 19);

/** Notifications, app news, ratings and surveys. Only notifications exist from the start. */
export class Attention {
  readonly popUps: PopUp[] = [];
  /** What users answered, for tests to read. */
  readonly answers: unknown[] = [];
  /** The review page's address; an empty text stands for the simulated web shop. */
  reviewPage = '';
  private readonly notifications = new Map<number, Notification[]>();
  private readonly listeners = new Map<string, Set<(push: Push) => void>>();
  private lastId = 7000;

  private newId() {
    this.lastId += 1;
    return this.lastId;
  }

  /** The user's notifications, newest first. */
  notificationsOf({ userId, isKinetagUser }: Account) {
    const known = this.notifications.get(userId);
    if (known) {
      return known;
    }
    const newestFirst = isKinetagUser ? notificationHistory(Date.now()) : [];
    // Newer notifications need higher ids, so the oldest one gets its id first.
    const history = newestFirst
      .reverse()
      .map(({ sentAt, ...notification }) => ({
        ...notification,
        notificationrunvikId: this.newId(),
        notificationToken: randomUUID(),
        dateCreated: utcText(sentAt),
      }))
      .reverse();
    this.notifications.set(userId, history);
    return history;
  }

  /** Calls the listener for each push to the user with this `pushId`. Returns a function that stops listening. */
  listen(pushId: string, listener: (push: Push) => void) {
    const listeners = this.listeners.get(pushId) ?? new Set();
    this.listeners.set(pushId, listeners.add(listener));
    return () => listeners.delete(listener);
  }

  /** Sends a push to a user's phones and keeps it among their notifications. Returns how many phones got it. */
  push(account: Account, { additionalData, ...push }: Push) {
    const notificationToken = randomUUID();
    const data = { ...additionalData, notificationToken };
    const isOpened = push.isOpened ? 1 : 0;
    this.notificationsOf(account).unshift({
      notificationrunvikId: this.newId(),
      notificationToken,
      title: push.title,
      description: push.body,
      hasBeenSeen: isOpened,
      hasBeenClicked: isOpened,
      dateCreated: utcText(Date.now()),
      additionalData: data,
    });
    const pushId = `${account.region}${account.userId}`;
    const phones = this.listeners.get(pushId) ?? new Set();
    for (const listener of phones) {
      listener({ ...push, additionalData: data });
    }
    return phones.size;
  }

  /** Shows a new pop-up to all users, also to those who have answered one of this kind before. */
  showToAllUsers(kind: PopUp['kind']) {
    this.popUps.push({ id: this.newId(), kind, answeredBy: new Set() });
  }

  unansweredPopUpsOf({ userId }: Account) {
    return this.popUps.filter(({ answeredBy }) => !answeredBy.has(userId));
  }
}

export const attentionOf = perServer(() => new Attention());

/** Sends one user a push about a team. */
export const sendTeamPush = (state: ServerState, userId: number, title: string, body: string) => {
  const account = state.accountOfUser(userId);
  if (account) {
    const additionalData = { notificationType: REFRESH_TEAM_DATA };
    attentionOf(state).push(account, { title, body, additionalData, isOpened: false });
  }
};
