import * as v from 'valibot';
import { maybe, numeric } from '@/core/data/readers';

/** What the server says about the app as a whole; further members are kept as they come. */
export const SystemSettings = v.looseObject({
  /** Seconds. */
  notificationPollingInterval: maybe(numeric),
  /** What shared article links start with. */
  inviteHostAddress: maybe(v.string()),
});
export type SystemSettings = v.InferOutput<typeof SystemSettings>;
