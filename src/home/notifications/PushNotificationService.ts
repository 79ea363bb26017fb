import { PushNotificationsEnabled } from '@/core/config/AppConfig';
import { EnvConfig } from '@/core/config/EnvConfig';
import { AppEventBus, PUSH_NOTIFICATION_RECEIVED } from '@/core/events/AppEventBus';
import { createPushClient, type PushClient } from '@/platform/services/push';

let client: PushClient | undefined;

/** Started by whoever needs it first: a sign-in may come before the app shell has mounted. */
const push = () => {
  client ??= createPushClient(PushNotificationsEnabled ? EnvConfig.ONESIGNAL_APP_ID : undefined);
  return client;
};

/** What the server needs to reach the signed-in user's phone. */
export const PushNotificationService = {
  /** Once, when the app starts. */
  initialize() {
    push().listen(({ title, body, additionalData }) => {
      const notification = { title, body, additionalData };
      AppEventBus.emit(PUSH_NOTIFICATION_RECEIVED, notification);
    });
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
