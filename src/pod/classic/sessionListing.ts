import * as v from 'valibot';
import type { Api } from '@/core/api/Api';
import { maybe, numeric } from '@/core/data/schemas';
import { sleep } from '@/core/time/waiting';
import { TimeoutError } from '@/platform/device/TimeoutError';
import { MAX_SNAPSHOTS } from '@/pod/link/BleManager';
import { type PodLink, podLink } from '@/pod/link/podLink';
import type { PodRecord } from '@/pod/PodRecord';
import { isRunvikPodFromLocalName } from '@/pod/podBrand';
import { isPodSnapshot, type PodSnapshot, type RecordedSession } from '@/pod/RecordedSession';
import { logPodInformationToServer } from '@/pod/server/podLog';
import { missedSessions } from '@/pod/upload/missedSessions';
import { listPod, type PodList, type PodSource, readEntries, type ServerRecords } from '@/pod/upload/podList';
import { readReceipts } from '@/pod/upload/receipts';
import { detectEmptying, readUploadRecords, type UploadRecords } from './uploadRecords';

const PAUSE_BEFORE_RETRY_MS = 50;

const Snapshot = v.object({
  sessionNumber: numeric,
  estimatedNumMessages: v.fallback(numeric, 0),
  snapshotBuffer: v.optional(v.unknown()),
  startTime: v.fallback(numeric, 0),
  distance: maybe(numeric),
});

const describeListing = (listed: number, kept: number) => {
  if (kept > 0) {
    return { logType: 'Snapshots Received', message: 'Snapshots Received' };
  }
  return listed > 0
    ? { logType: 'NoNewSessions', message: 'No new sessions found, but snapshots received!' }
    : { logType: 'NoNewSessions', message: 'No snapshots received from pod, pod may be blank' };
};

/** A page with fewer entries is the last one. The pod may leave out a few entries of a full page. */
const MIN_FULL_PAGE = 0.8 * MAX_SNAPSHOTS;

type Page = readonly unknown[];

/**
 * Requests the page after `page`. If that one was not quite full, it may have been the last one. The pod may then not
 * answer, which counts as an empty page.
 */
const requestNextPage = async (link: PodLink, start: number, page: Page): Promise<Page | null> => {
  const next = link.getSnapshots(start);
  return page.length < MAX_SNAPSHOTS ? ((await next.catch(() => null)) ?? []) : next;
};

/**
 * Lists a pod's sessions page by page. Some pods take the start of a page as a position in their list, others as a
 * session number. The app counts positions, which skips no session, since a number is never lower than its
 * position. Resolves to null if the pod's first answer is not a list.
 */
const listAll = async (link: PodLink, firstStart: number): Promise<PodList<PodSnapshot> | null> => {
  const listed = new Map<number, PodSnapshot>();
  let isReadable = true;
  let start = firstStart;
  let page: Page | null = await link.getSnapshots(start);
  if (!page) {
    return null;
  }
  while (page) {
    const countBefore = listed.size;
    const entries = readEntries(Snapshot, page);
    for (const snapshot of entries.recorded) {
      listed.set(snapshot.sessionNumber, snapshot);
    }
    isReadable = isReadable && entries.isReadable;
    const hasNewSessions = listed.size > countBefore;
    const highestNumber = Math.max(...listed.keys());
    const isAtEnd = !hasNewSessions && start >= highestNumber;
    if (page.length < MIN_FULL_PAGE || isAtEnd) {
      break;
    }
    // Each page begins with the last known session, since a pod may not answer a request beyond its last one. A page
    // with known sessions only comes from a pod that counts by number, so the next one starts at the highest.
    start = hasNewSessions ? start + page.length - 1 : highestNumber;
    page = await requestNextPage(link, start, page);
  }
  const recorded = [...listed.values()].sort((a, b) => a.sessionNumber - b.sessionNumber);
  return { recorded, isReadable: isReadable && page !== null };
};

/** Asks the pod for its sessions until it returns a list. Errors are only logged, except for a timeout. */
const getSnapShotsWithRetry = async (api: Api, pod: PodRecord, start: number, attempts: number) => {
  const link = podLink(pod, api.signal);
  for (let attempt = 0; attempt < attempts; attempt++) {
    await sleep(PAUSE_BEFORE_RETRY_MS * attempt);
    try {
      const snapshots = await listAll(link, start);
      if (snapshots) {
        return snapshots;
      }
    } catch (error) {
      logPodInformationToServer(api, {
        logType: 'Error - NoNewSessions',
        pod,
        snapshots: [],
        message: error,
      });
      if (error instanceof TimeoutError) {
        throw error;
      }
    }
  }
  throw new Error('No Snapshots Found - Past retry attempts');
};

interface ClassicRecords extends ServerRecords<PodSnapshot> {
  records: UploadRecords;
}

interface ClassicSource extends PodSource<PodSnapshot> {
  askServer: (recorded: readonly PodSnapshot[]) => Promise<ClassicRecords>;
}

interface ListingOptions {
  /** Where the pod's list should begin. */
  start?: number;
  attempts?: number;
  readRecords?: () => Promise<UploadRecords>;
}

/** Lists a classic pod's sessions and finds out which of them the server has. */
export const classicSource = (
  api: Api,
  pod: PodRecord,
  { start = 0, attempts = 3, readRecords = () => readUploadRecords(api, pod.uuid) }: ListingOptions = {},
): ClassicSource => {
  const list = () => getSnapShotsWithRetry(api, pod, start, attempts);
  return {
    uuid: pod.uuid,
    reportsRecording: isRunvikPodFromLocalName(pod.localName),
    list,
    askServer: async (recorded) => {
      let records = await readRecords();
      if (await detectEmptying(api, pod.uuid, records, recorded, list)) {
        records = await readRecords();
      }
      const missed = await missedSessions(api, pod.uuid);
      const { hasFailed } = await readReceipts(api, pod.uuid);
      const newestOnPod = recorded.at(-1)?.sessionNumber;
      return {
        records,
        lacks: (snapshot) => {
          const { sessionNumber, estimatedNumMessages } = snapshot;
          const isMissed = missed.has(snapshot);
          // This session had just begun when it was noted as missed. It is offered once it contains data.
          const isStillEmpty = isMissed && sessionNumber === newestOnPod && estimatedNumMessages === 0;
          const isUncounted = sessionNumber > records.lastUploaded;
          return (isUncounted || isMissed || hasFailed(snapshot)) && !isStillEmpty;
        },
        wantsAgain: ({ sessionNumber }) => records.forced.has(sessionNumber),
      };
    },
  };
};

interface OfferOptions extends ListingOptions {
  /** The sessions that the app last offered to sync; null when nothing is known. */
  offered?: readonly RecordedSession[] | null;
}

export const listClassicPod = async (
  api: Api,
  pod: PodRecord,
  { offered, ...options }: OfferOptions = {},
) => {
  const known = offered?.filter(isPodSnapshot);
  const listing = await listPod(api, classicSource(api, pod, options), { known });
  logPodInformationToServer(api, {
    pod,
    snapshots: [...listing.recorded],
    ...describeListing(listing.recorded.length, listing.newSessions.length),
  });
  return listing;
};
