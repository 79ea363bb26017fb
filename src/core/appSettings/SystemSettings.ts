import * as v from 'valibot';
import { maybe, numeric } from '@/core/data/schemas';

/** Settings from the server that concern the whole app. Members that are not listed here are kept too. */
export const SystemSettings = v.looseObject({
  /** In seconds. */
  notificationPollingInterval: maybe(numeric),
  /** The beginning of links to shared articles. */
  inviteHostAddress: maybe(v.string()),
});
export type SystemSettings = v.InferOutput<typeof SystemSettings>;
