export interface PushClient {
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
    isSubscribed: () => OneSignal.User.pushSubscription.getOptedInAsync(),
    addTags: (tags) => OneSignal.User.addTags({ ...tags }),
    removeTag: (key) => OneSignal.User.removeTag(key),
    setUser: (id) => OneSignal.login(id),
    removeUser: () => OneSignal.logout(),
  };
};
