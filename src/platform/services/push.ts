import type { NotificationClickEvent, NotificationWillDisplayEvent } from 'react-native-onesignal';

/** A push as it is read by its receiver. */
export interface PushMessage {
  title?: string;
  body?: string;
  additionalData?: object;
}

export interface PushClient {
  /** Told of each push that arrives while the app is open, and of each that the user opens. */
  listen: (listener: (message: PushMessage) => void) => void;
  /** Whether this phone receives pushes. */
  isSubscribed: () => Promise<boolean>;
  addTags: (tags: Readonly<Record<string, string>>) => void;
  removeTag: (key: string) => void;
  /** The name under which the server reaches the signed-in user. */
  setUser: (id: string) => void;
  removeUser: () => void;
}

const doNothing = () => {};

/** What a build without the service's key reports to. */
const silentClient: PushClient = {
  listen: doNothing,
  isSubscribed: async () => false,
  addTags: doNothing,
  removeTag: doNothing,
  setUser: doNothing,
  removeUser: doNothing,
};

export const createPushClient = (appId: string | undefined): PushClient => {
  if (!appId) {
    return silentClient;
  }
  // Its native part is missing where there are no pushes, and loading it would fail there.
  const { OneSignal } = require('react-native-onesignal') as typeof import('react-native-onesignal');
  OneSignal.initialize(appId);
  OneSignal.Location.setShared(false);
  return {
    listen: (listener) => {
      OneSignal.Notifications.addEventListener(
        'foregroundWillDisplay',
        (event: NotificationWillDisplayEvent) => listener(event.getNotification()),
      );
      OneSignal.Notifications.addEventListener('click', ({ notification }: NotificationClickEvent) =>
        listener(notification),
      );
    },
    isSubscribed: () => OneSignal.User.pushSubscription.getOptedInAsync(),
    addTags: (tags) => OneSignal.User.addTags({ ...tags }),
    removeTag: (key) => OneSignal.User.removeTag(key),
    setUser: (id) => OneSignal.login(id),
    removeUser: () => OneSignal.logout(),
  };
};
