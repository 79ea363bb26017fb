import type { Change } from '@/core/api/changes/change';

/** Something was saved on the server, so data on the screen may be out of date. */
export const SERVER_CHANGED = 'SERVER_CHANGED';
export const APP_INTO_FOREGROUND = 'APP_INTO_FOREGROUND';
export const APP_INTO_BACKGROUND = 'APP_INTO_BACKGROUND';
/** The server has refused the session's token in one request. The session may still be valid. */
export const TOKEN_REFUSED = 'TOKEN_REFUSED';
export const TOAST = 'TOAST';
export const USER_AUTHENTICATED = 'USER_AUTHENTICATED';
export const COACH_USER_AUTHENTICATED = 'COACH_USER_AUTHENTICATED';
export const CALENDAR_SELECT_DAY_EVENT = 'CALENDAR_SELECT_DAY_EVENT';
export const LOGOUT_EVENT = 'LOGOUT_EVENT';
export const HOME_SCREEN_MOUNT_EVENT = 'HOME_SCREEN_MOUNT_EVENT';
/** The home screen was left. */
export const HOME_EXIT = 'HOME_EXIT';
export const OPEN_INFO_MODAL = 'OPEN_INFO_MODAL';
export const OPEN_PRO_MATCH_MODAL = 'OPEN_PRO_MATCH_MODAL';
export const RESET_CALENDAR_SELECT_SESSION = 'RESET_CALENDAR_SELECT_SESSION';
export const CLOSE_LOAD_LIGHTBOX = 'CLOSE_LOAD_LIGHTBOX';
export const SHOW_DELETE_ACCOUNT_CONFIRMATION = 'SHOW_DELETE_ACCOUNT_CONFIRMATION';

export interface ToastMessage {
  toastText: string;
  /** Milliseconds. */
  duration: number;
}

/** What each event carries. For an event that is not listed here, see the code that emits it. */
export interface EventParameters {
  [SERVER_CHANGED]: Change;
  [TOAST]: ToastMessage;
  [CALENDAR_SELECT_DAY_EVENT]: { dayStart?: number };
  [OPEN_INFO_MODAL]: { heading: string; key: string; sectionIndex: number };
  [OPEN_PRO_MATCH_MODAL]: number;
}

type ParametersOf<Id extends string> = Id extends keyof EventParameters ? EventParameters[Id] : unknown;

/** Stands for one call of `listen`, and is needed to remove its listener, since one callback may listen twice. */
export interface ListenerRecord {
  readonly callback: (parameters: never) => void;
}

interface EventEntry {
  listeners: readonly ListenerRecord[];
  /** The parameters of the last event. Missing until the first event has reached every listener. */
  remembered?: unknown;
}

const entries = new Map<string, EventEntry>();

const entryOf = (id: string) => {
  const entry = entries.get(id) ?? { listeners: [] };
  entries.set(id, entry);
  return entry;
};

const call = (listener: ListenerRecord, parameters: unknown) =>
  (listener.callback as (parameters: unknown) => void)(parameters);

const removeRecord = (entry: EventEntry, record: ListenerRecord) => {
  entry.listeners = entry.listeners.filter((listener) => listener !== record);
};

/**
 * Named signals between parts of the app that do not know each other. An event remembers its last
 * parameters, so that a screen that mounts after a one-time event still learns of it.
 */
export const AppEventBus = {
  /** With `replayLast`, the callback also gets the last event at once, if there was one. */
  listen<Id extends string>(id: Id, callback: (parameters: ParametersOf<Id>) => void, replayLast = false) {
    const entry = entryOf(id);
    const record: ListenerRecord = { callback };
    entry.listeners = [...entry.listeners, record];
    if (replayLast && 'remembered' in entry) {
      call(record, entry.remembered);
    }
    return record;
  },

  removeListener(id: string, record: ListenerRecord | undefined) {
    const entry = entries.get(id);
    if (entry && record) {
      removeRecord(entry, record);
    }
  },

  removeListenerFromAll(record: ListenerRecord) {
    for (const entry of entries.values()) {
      removeRecord(entry, record);
    }
  },

  /** The newest listener is called first. */
  emit<Id extends string>(
    id: Id,
    ...parameters: Id extends keyof EventParameters ? [EventParameters[Id]] : [unknown?]
  ) {
    const entry = entryOf(id);
    for (const listener of [...entry.listeners].reverse()) {
      call(listener, parameters[0]);
    }
    entry.remembered = parameters[0] || {};
  },

  /** Forgets the last event, so that it is not replayed any more. */
  resetEventTriggeredFlag(id: string) {
    delete entries.get(id)?.remembered;
  },
};
