import { PushNotificationsEnabled } from '@/core/config/AppConfig';
import { EnvConfig } from '@/core/config/EnvConfig';
import { logDebugInfo } from '@/core/log';
import { createPushClient, type PushClient, type PushListeners } from '@/platform/services/push';

let client: PushClient | undefined;

/** Created at its first use: a sign-in may come before the app shell has mounted. */
const push = () => {
  client ??= createPushClient(
    PushNotificationsEnabled ? EnvConfig.ONESIGNAL_APP_ID : undefined,
    EnvConfig.API_BASE_URL,
  );
  return client;
};

/** Registers the signed-in user's phone for pushes, and receives them. */
export const PushNotificationService = {
  /** Call this once, when the app starts. Returns a function that stops listening. */
  initialize: (listeners: PushListeners) => push().listen(listeners),

  /** Resolves when the user has answered. */
  async requestPermission() {
    const isAllowed = await push().requestPermission();
    logDebugInfo(`Pushes are ${isAllowed ? 'allowed' : 'not allowed'}`);
  },

  async getSubscriptionState() {
    return { isSubscribed: await push().isSubscribed() };
  },

  addDeviceTags(tags: Readonly<Record<string, string | boolean>>) {
    push().addTags(Object.fromEntries(Object.entries(tags).map(([key, value]) => [key, String(value)])));
  },

  deleteDeviceTag(key: string) {
    push().removeTag(key);
  },

  addExternalUserId(id: string) {
    push().setUser(id);
  },

  removeExternalUserId() {
    push().removeUser();
  },
};
