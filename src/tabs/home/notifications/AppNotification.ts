import * as v from 'valibot';
import { anyRecord, flag, listOf, maybe, numeric } from '@/core/data/schemas';

const TIME_ZONE = /(?:Z|[+-]\d\d:?\d\d)$/i;

/** A server time without a zone is meant in UTC. */
const utcTime = v.pipe(
  v.string(),
  v.transform((text) => Date.parse(TIME_ZONE.test(text) ? text : `${text.replace(' ', 'T')}Z`)),
  v.finite(),
);

export const AppNotification = v.object({
  /** The server's id, with which the app asks for the next page. A push has none. */
  notificationrunvikId: maybe(numeric),
  /** Identifies the notification, also when it came as a push. */
  notificationToken: maybe(v.string()),
  title: maybe(v.string()),
  description: maybe(v.string()),
  hasBeenSeen: flag,
  hasBeenClicked: flag,
  /** Milliseconds. */
  dateCreated: maybe(utcTime),
  /** The data that a push carries besides its text: its type, its token and the scene that it opens. */
  additionalData: maybe(anyRecord),
});
export type AppNotification = v.InferOutput<typeof AppNotification>;

export const AppNotifications = listOf(AppNotification);
