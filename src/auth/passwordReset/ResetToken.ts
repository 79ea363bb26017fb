import * as v from 'valibot';
import { maybe, numeric } from '@/core/data/schemas';

/** The server's answer to a reset request. Its answer to an accepted new password has none of these fields. */
export const PendingReset = v.object({
  requestResetToken: maybe(v.string()),
  /** Unix seconds. */
  timestampExpired: maybe(numeric),
  userServerEndpoint: maybe(v.string()),
});
export type PendingReset = v.InferOutput<typeof PendingReset>;

/** A password reset whose e-mailed code has not been used yet. */
export const StoredResetToken = v.object({
  token: v.string(),
  /** When the code expires, in Unix seconds. */
  timestamp: v.number(),
  /** The server that holds the account: the new password goes there. */
  userServerEndpoint: v.string(),
  /** The address to which the code was mailed. */
  email: maybe(v.string()),
});
export type StoredResetToken = v.InferOutput<typeof StoredResetToken>;
