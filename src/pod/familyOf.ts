import { logError } from '@/core/log';
import type { AppThunk } from '@/core/store/AppThunk';
import { assertPodNotRecording } from './classic/assertPodNotRecording';
import { updateFirmware } from './classic/firmware';
import { openClassicPod } from './classic/openClassicPod';
import { getPodFullState, type ReadingOptions } from './classic/readPod';
import { listClassicPod } from './classic/sessionListing';
import { podLink } from './link/podLink';
import { turnOffDevice } from './newer/downloadMode';
import { openNewerPod } from './newer/openNewerPod';
import { k5ScanForDeviceDetails } from './newer/readPod';
import { listNewerPod } from './newer/sessionList';
import { DeviceType, type PodRecord } from './PodRecord';
import { isRunvikPodFromLocalName, isStrivonPodFromLocalName } from './podBrand';
import { selectOfferedSessions } from './podSlice';
import { isK5DeviceSession, isPodSnapshot } from './RecordedSession';
import type { ComparedPodList } from './upload/podList';
import { type SyncOptions, syncData } from './upload/syncData';

/** Everything that differs between the families of pods, except how they are paired. */
interface PodFamily {
  /** Only the own brand's pods have lights, an airplane mode and firmware that the app can update. */
  isOwnBrand: boolean;
  /** Whether these pods report their battery level and their firmware version. */
  reportsState: boolean;
  /** Whether reading a pod also lists its sessions. */
  readsSessions: boolean;
  /** Reads the pod's state into the store. */
  read: (pod: PodRecord, options?: ReadingOptions) => AppThunk<Promise<void>>;
  /** Lists the pod's sessions. Rejects when the pod or the server does not answer. */
  list: (pod: PodRecord) => AppThunk<Promise<ComparedPodList>>;
  /** Uploads the pod's new sessions and releases it. With `only`, uploads just those and does not release it. */
  sync: (pod: PodRecord, options?: SyncOptions) => AppThunk<Promise<void>>;
  /** Resolves to true when the pod has the expected firmware afterwards. */
  update: (pod: PodRecord, expectedVersion: string | null) => AppThunk<Promise<boolean>>;
  /** What a pod does once all its sessions are on the server. */
  release: (pod: PodRecord) => AppThunk<Promise<unknown>>;
}

const noUpdate = () => async () => false;

const classicFamily = ({ isOwnBrand, release }: Pick<PodFamily, 'isOwnBrand' | 'release'>): PodFamily => ({
  isOwnBrand,
  reportsState: isOwnBrand,
  readsSessions: true,
  read: (pod, options) => getPodFullState(pod, isOwnBrand, options),
  list:
    (pod) =>
    async (_dispatch, getState, { api }) => {
      if (isOwnBrand) {
        await assertPodNotRecording(podLink(pod, api.signal));
      }
      return listClassicPod(api, pod, { offered: selectOfferedSessions(getState(), pod) });
    },
  sync: (pod, { only, ...options } = {}) =>
    syncData(pod, (found) => openClassicPod(found, release), {
      ...options,
      only: only?.filter(isPodSnapshot),
    }),
  update: isOwnBrand ? updateFirmware : noUpdate,
  release,
});

const ownPods = classicFamily({
  isOwnBrand: true,
  release:
    (pod) =>
    async (_dispatch, _getState, { api }) => {
      const link = podLink(pod, api.signal);
      await assertPodNotRecording(link);
      await link.resetPod();
      // Not awaited, because the pod is restarting.
      link.showLights().catch(logError);
    },
});

const earlierPods = classicFamily({
  isOwnBrand: false,
  release:
    (pod) =>
    (_dispatch, _getState, { api }) =>
      podLink(pod, api.signal).turnOffPod(),
});

/** Pods whose name does not show their brand. They stay on after a sync. */
const unknownPods = classicFamily({ isOwnBrand: false, release: () => async () => {} });

const newerPods: PodFamily = {
  isOwnBrand: false,
  reportsState: true,
  readsSessions: false,
  read: (pod, options) => k5ScanForDeviceDetails(pod, options?.pairing),
  list: listNewerPod,
  sync: (pod, { only, ...options } = {}) =>
    syncData(pod, openNewerPod, { ...options, only: only?.filter(isK5DeviceSession) }),
  update: noUpdate,
  release: turnOffDevice,
};

export const familyOf = ({ deviceType, localName }: PodRecord): PodFamily => {
  if (deviceType === DeviceType.K5) {
    return newerPods;
  }
  if (isRunvikPodFromLocalName(localName)) {
    return ownPods;
  }
  return isStrivonPodFromLocalName(localName) ? earlierPods : unknownPods;
};
