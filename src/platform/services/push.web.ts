import * as v from 'valibot';
import type { PushClient, PushListeners } from './push';

const Push = v.object({
  title: v.optional(v.string()),
  body: v.optional(v.string()),
  additionalData: v.optional(v.record(v.string(), v.unknown())),
  isOpened: v.boolean(),
});

const doNothing = () => {};

/** A browser gets its pushes from the local server, which sends them to whoever is signed in. */
export const createPushClient = (_appId: string | undefined, serverAddress: string): PushClient => {
  let listeners: PushListeners | undefined;
  let stream: EventSource | undefined;

  const deliver = ({ data }: MessageEvent<string>) => {
    const { isOpened, ...message } = v.parse(Push, JSON.parse(data));
    listeners?.[isOpened ? 'onOpened' : 'onReceived'](message);
  };

  return {
    listen: (given) => {
      listeners = given;
      return () => {
        listeners = undefined;
      };
    },
    requestPermission: async () => true,
    // False makes the app ask the server for changes in teams, as on a phone that receives no pushes.
    isSubscribed: async () => false,
    addTags: doNothing,
    removeTag: doNothing,
    setUser: (id) => {
      stream?.close();
      stream = new EventSource(new URL(`/push/${encodeURIComponent(id)}`, serverAddress));
      stream.onmessage = deliver;
    },
    removeUser: () => stream?.close(),
  };
};
