import type { NotificationClickEvent, NotificationWillDisplayEvent } from 'react-native-onesignal';
import { queuePermissionRequest } from '@/platform/device/queuePermissionRequest';

export interface PushMessage {
  title?: string;
  body?: string;
  additionalData?: object;
}

export interface PushListeners {
  /** Called when a message arrives while the app is open. */
  onReceived: (message: PushMessage) => void;
  /** Called when the user taps a message. */
  onOpened: (message: PushMessage) => void;
}

export interface PushClient {
  /** Returns a function that stops listening. */
  listen: (listeners: PushListeners) => () => void;
  /** Resolves to true when the user allows pushes. */
  requestPermission: () => Promise<boolean>;
  /** Whether this phone receives pushes. */
  isSubscribed: () => Promise<boolean>;
  addTags: (tags: Readonly<Record<string, string>>) => void;
  removeTag: (key: string) => void;
  /** Sets the id under which the server reaches the signed-in user. */
  setUser: (id: string) => void;
  removeUser: () => void;
}

const doNothing = () => {};

/** For a build without the service's key, which gets no pushes. */
const silentClient: PushClient = {
  listen: () => doNothing,
  requestPermission: async () => false,
  isSubscribed: async () => false,
  addTags: doNothing,
  removeTag: doNothing,
  setUser: doNothing,
  removeUser: doNothing,
};

/** `serverAddress` is for browsers only, which get their pushes from the local server. */
export const createPushClient = (appId: string | undefined, _serverAddress: string): PushClient => {
  if (!appId) {
    return silentClient;
  }
  // A build without the key has no native part, so importing the package at the top would fail there.
  const { OneSignal } = require('react-native-onesignal') as typeof import('react-native-onesignal');
  OneSignal.initialize(appId);
  return {
    listen: ({ onReceived, onOpened }) => {
      const receive = (event: NotificationWillDisplayEvent) => onReceived(event.getNotification());
      const open = ({ notification }: NotificationClickEvent) => onOpened(notification);
      OneSignal.Notifications.addEventListener('foregroundWillDisplay', receive);
      OneSignal.Notifications.addEventListener('click', open);
      return () => {
        OneSignal.Notifications.removeEventListener('foregroundWillDisplay', receive);
        OneSignal.Notifications.removeEventListener('click', open);
      };
    },
    requestPermission: () => queuePermissionRequest(() => OneSignal.Notifications.requestPermission(false)),
    isSubscribed: () => OneSignal.User.pushSubscription.getOptedInAsync(),
    addTags: (tags) => OneSignal.User.addTags({ ...tags }),
    removeTag: (key) => OneSignal.User.removeTag(key),
    setUser: (id) => OneSignal.login(id),
    removeUser: () => OneSignal.logout(),
  };
};
