import * as v from 'valibot';
import type { Api } from '@/core/api/Api';
import { logError } from '@/core/log';
import { MILLIS_IN_DAY, MILLIS_IN_WEEK } from '@/core/time/time';
import { podNote } from '@/pod/podNote';
import { type RecordedSession, sessionNumberOf } from '@/pod/RecordedSession';
import { lengthOf } from './recording';

/*
 * A receipt is the server's answer to an uploaded session. The server's own lists may be late or incomplete, and
 * without receipts this phone would send the same session at every sync.
 */

const Receipt = v.object({
  /** The session's number and start, since an emptied pod uses the same numbers again. */
  session: v.string(),
  /** The session's length when it was sent. The pod may have recorded more since. */
  length: v.number(),
  /** `failed`: the server broke down. It may count the session without having kept it. */
  answer: v.picklist(['taken', 'refused', 'failed']),
  /** How often in a row the server gave this answer. */
  count: v.number(),
  /** The latest answer, in milliseconds. */
  at: v.number(),
});
type Receipt = v.InferOutput<typeof Receipt>;

const note = podNote('receipts', v.array(Receipt), []);

const MAX_RECEIPTS = 50;

const identityOf = (session: RecordedSession) => ({
  session: `${sessionNumberOf(session)} ${session.startTime}`,
  length: lengthOf(session),
});

const isOf = (recorded: RecordedSession) => {
  const { session, length } = identityOf(recorded);
  return (receipt: Receipt) => receipt.session === session && receipt.length === length;
};

/** `Math.abs` also limits receipts from the future, made while the phone's clock was ahead. */
const isYounger = ({ at }: Receipt, age: number) => Math.abs(Date.now() - at) < age;

export const readReceipts = async (api: Api, uuid: string) => {
  const receipts = await note.read(api, uuid);
  const has =
    (answer: Receipt['answer'], isValid: (receipt: Receipt) => boolean) => (session: RecordedSession) => {
      const receipt = receipts.find(isOf(session));
      return receipt?.answer === answer && isValid(receipt);
    };
  return {
    wasSent: (session: RecordedSession) => receipts.some(isOf(session)),
    /**
     * Whether the server has accepted the session. A single answer may be wrong, so it counts for a day only; by
     * then the server's lists are right.
     */
    isAccepted: has('taken', (receipt) => receipt.count > 1 || isYounger(receipt, MILLIS_IN_DAY)),
    /**
     * Whether the server has refused the session twice in a row, because it can't read it. That counts for a week
     * only, since the server may learn to read it.
     */
    isRefused: has('refused', (receipt) => receipt.count > 1 && isYounger(receipt, MILLIS_IN_WEEK)),
    hasFailed: has('failed', () => true),
    /** Whether the session was sent before the pod had recorded all of it. */
    wasPartlySent: (recorded: RecordedSession) => {
      const { session, length } = identityOf(recorded);
      const sent = receipts.filter((receipt) => receipt.session === session);
      return sent.length > 0 && sent.every((receipt) => receipt.length < length);
    },
  };
};

/** Never rejects. If it fails, the session is at worst sent to the server again. */
export const saveReceipt = async (
  api: Api,
  uuid: string,
  session: RecordedSession,
  answer: Receipt['answer'],
) => {
  const receipts = await note.read(api, uuid);
  const former = receipts.find(isOf(session));
  const count = former?.answer === answer ? former.count + 1 : 1;
  const others = receipts.filter((receipt) => receipt !== former);
  const latest: Receipt = { ...identityOf(session), answer, count, at: Date.now() };
  await note.write(api, uuid, [...others, latest].slice(-MAX_RECEIPTS)).catch(logError);
};

/** Used when a pod was emptied: if its clock is not set, its next sessions may look like the former ones. */
export const removeReceipts = (api: Api, uuid: string) => note.remove(api, uuid).catch(logError);
