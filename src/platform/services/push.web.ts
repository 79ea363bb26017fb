import type { PushClient } from './push';

const doNothing = () => {};

/** A browser gets no pushes. */
export const createPushClient = (_appId: string | undefined): PushClient => ({
  listen: doNothing,
  isSubscribed: async () => false,
  addTags: doNothing,
  removeTag: doNothing,
  setUser: doNothing,
  removeUser: doNothing,
});
