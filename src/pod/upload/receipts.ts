import * as v from 'valibot';
import type { Api } from '@/core/api/Api';
import { logError } from '@/core/log';
import { MILLIS_IN_DAY, MILLIS_IN_WEEK } from '@/core/time/time';
import { podNote } from '@/pod/podNote';
import { type RecordedSession, sessionNumberOf } from '@/pod/RecordedSession';
import { lengthOf } from './recording';

/*
 * What the server answered to the sessions that this phone sent. Its own lists may lag or forget: without receipts it
 * would get the same session at every sync.
 */

const Receipt = v.object({
  session: v.string(),
  answer: v.picklist(['taken', 'refused']),
  /** How often in a row it answered so. */
  count: v.number(),
  /** The latest answer, in milliseconds. */
  at: v.number(),
});
type Receipt = v.InferOutput<typeof Receipt>;

const note = podNote('receipts', v.array(Receipt), []);

const MOST_RECEIPTS = 50;

const beginningOf = (session: RecordedSession) => `${sessionNumberOf(session)} ${session.startTime} `;

/** A pod that was emptied gives the same number to another session, and one that records on a greater length. */
const identityOf = (session: RecordedSession) => `${beginningOf(session)}${lengthOf(session)}`;

const isYounger = ({ at }: Receipt, age: number) => Date.now() - at < age;

export const readReceipts = async (api: Api, uuid: string) => {
  const receipts = new Map((await note.read(api, uuid)).map((receipt) => [receipt.session, receipt]));
  const has =
    (answer: Receipt['answer'], isValid: (receipt: Receipt) => boolean) => (session: RecordedSession) => {
      const receipt = receipts.get(identityOf(session));
      return receipt?.answer === answer && isValid(receipt);
    };
  const wasSent = (session: RecordedSession) => receipts.has(identityOf(session));
  return {
    wasSent,
    /** A single answer may have been wrong, which the server's lists show within a day. */
    isTaken: has('taken', (receipt) => receipt.count > 1 || isYounger(receipt, MILLIS_IN_DAY)),
    /** The server can't read it, but may have learnt to after a week. */
    isRefused: has('refused', (receipt) => receipt.count > 1 && isYounger(receipt, MILLIS_IN_WEEK)),
    /** The server got it before the pod had recorded all of it. */
    hasBeginning: (session: RecordedSession) =>
      !wasSent(session) && [...receipts.keys()].some((sent) => sent.startsWith(beginningOf(session))),
  };
};

/** At worst, the server is sent the session once more. */
export const keepReceipt = async (
  api: Api,
  uuid: string,
  session: RecordedSession,
  answer: Receipt['answer'],
) => {
  const receipts = await note.read(api, uuid);
  const identity = identityOf(session);
  const former = receipts.find((receipt) => receipt.session === identity && receipt.answer === answer);
  const latest: Receipt = { session: identity, answer, count: (former?.count ?? 0) + 1, at: Date.now() };
  const others = receipts.filter((receipt) => receipt.session !== identity);
  await note.write(api, uuid, [...others, latest].slice(-MOST_RECEIPTS)).catch(logError);
};

/** For a pod that was emptied: with an unset clock, its next sessions may look like the former ones. */
export const dropReceipts = (api: Api, uuid: string) => note.remove(api, uuid).catch(logError);
