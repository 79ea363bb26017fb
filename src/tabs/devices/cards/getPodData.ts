import { translate } from '@/i18n/translate';
import { familyOf } from '@/pod/familyOf';
import type { FlashState } from '@/pod/link/flashSlice';
import { LOW_BATTERY } from '@/pod/lowBattery';
import { DataTransferMode, PodMode } from '@/pod/PodMode';
import { type PairingErrorRecord, PairingErrors } from '@/pod/podActions';
import { isUnexplained } from '@/pod/podFailure';
import type { PodState } from '@/pod/podSlice';
import type { TrackerActions } from '@/tabs/devices/TrackerActions';
import {
  adviceOn,
  emptySessionsText,
  failureText,
  isPodInUse,
  joinLines,
  reasonText,
  refusedSessionsText,
  unreadPodTexts,
  waitingSessionsText,
} from './cardTexts';
import type { PodCardContent } from './PodCardContent';

interface Situation {
  pod: PodState;
  flash: FlashState;
  /** True after a search found no new sessions. */
  showNoNewSessionsFound: boolean;
  actions: TrackerActions;
}

/** A card and the situation in which it is shown. Several rules may apply: the first one wins. */
interface CardRule {
  when: (situation: Situation) => boolean;
  card: (situation: Situation) => PodCardContent;
}

type Text = Parameters<typeof translate>[0];

const button = (text: Text, onPress: () => void) => ({ text: translate(text).toUpperCase(), onPress });

/** The button of a card that the user only has to confirm. */
const okButton = (onPress: () => void) => button('common.Ok, got it', onPress);

const isOwnBrand = ({ pairedPod }: PodState) => pairedPod !== null && familyOf(pairedPod).isOwnBrand;

/** Looks for new sessions. Some pods list them only when asked, others whenever their state is read. */
const scanAction = ({ pod, actions }: Situation) =>
  pod.pairedPod && !familyOf(pod.pairedPod).readsSessions
    ? actions.k5ScanForSessions
    : actions.lookForSessions;

const scanButton = (onPress: () => void) => ({
  ...button('common.Scan for session', onPress),
  icon: 'icon24PxPair' as const,
});

const recordingHint = (pod: PodState) =>
  isOwnBrand(pod)
    ? translate(
        'common.To start a session just put your Halvorn One Pod in the vest and get moving We will do the rest',
      )
    : translate(
        'common.To start a session make sure your Halvorn One Pod is switched on place in the vest and get moving We will do the rest',
      );

const readyPodText = (pod: PodState) => joinLines(refusedSessionsText(pod), recordingHint(pod));

const pairingFailedCard = (heading: Text, instruction: string, { actions }: Situation): PodCardContent => ({
  heading: { text: translate(heading) },
  instruction,
  mainButton: button('common.Try again', actions.handleStartPairing),
  secondaryButton: button('common.Not now', actions.resetPodPairSuccessState),
});

const takenPodsText = (errors: readonly PairingErrorRecord[]) => {
  // A classic pod's module reports all pods that it found in one error, with their number.
  const count = errors.reduce((sum, { numDevicesFound = 1 }) => sum + numDevicesFound, 0);
  return count > 1
    ? translate('trackerScreen.Found {{0}} Halvorn One Pods, but they are already paired to other users', [
        count,
      ])
    : translate('trackerScreen.Halvorn One Pod found, but it is already paired to another user');
};

const pairingFailureText = ({ failureReason, pairingErrors }: PodState) => {
  const errors = pairingErrors ?? [];
  const issue = translate('trackerScreen.An issue occurred while pairing your pod Please try again');
  if (failureReason !== null && failureReason !== 'notFound' && !isUnexplained(failureReason)) {
    return reasonText(failureReason);
  }
  if (errors.some(({ reason }) => reason === PairingErrors.ScanFailed)) {
    return issue;
  }
  if (errors.length > 0) {
    return takenPodsText(errors);
  }
  // A classic pod's module does not say whether it reached no pod or could not register one.
  return joinLines(issue, adviceOn('notFound'));
};

const updateInstruction = ({ isSilent, isStuck }: FlashState) => {
  if (isStuck) {
    return translate('trackerScreen.The update has come to a standstill');
  }
  return isSilent
    ? reasonText('pod')
    : joinLines(
        translate('common.Keep your Halvorn One Pod in range so we don’t lose connection whilst updating'),
        translate('common.Keep the app open'),
      );
};

const updateInProgressCard = (flash: FlashState): PodCardContent => ({
  heading: {
    text: translate('trackerScreen.Update in progress'),
    showBusyIndicator: true,
    showProgress: true,
  },
  instruction: updateInstruction(flash),
});

/** Comes first, even if another user began the update: until it ends, the app can't talk to any pod. */
const flashing: CardRule = {
  when: ({ flash }) => flash.progress !== null,
  card: ({ flash }) => updateInProgressCard(flash),
};

const pairing: readonly CardRule[] = [
  {
    when: ({ pod }) => pod.isPairing === true,
    card: ({ pod, actions }) => ({
      heading: { text: translate('common.Pairing'), showBusyIndicator: true },
      instruction: isOwnBrand(pod)
        ? translate('common.Make sure to keep your Halvorn One Pod on the charging dock whilst pairing')
        : translate('common.Make sure to keep your device near to your phone whilst pairing'),
      mainButton: {
        ...button('common.Cancel', actions.cancelPairing),
        isOutlineButton: true,
        overrideDisabled: true,
      },
    }),
  },
  {
    when: ({ pod }) => pod.podPairedSuccessfully === true,
    card: ({ actions }) => ({
      heading: { text: translate('trackerScreen.Pod paired'), showTick: true },
      instruction: translate('trackerScreen.This device will be locked to your account until it is unpaired'),
      mainButton: button('common.Continue', actions.resetPodPairSuccessState),
    }),
  },
  {
    when: ({ pod }) =>
      pod.podPairedSuccessfully === false && pod.failureReason === 'notFound' && !pod.pairingErrors?.length,
    card: (situation) => pairingFailedCard('trackerScreen.Pod not found', adviceOn('notFound'), situation),
  },
  {
    when: ({ pod }) => pod.podPairedSuccessfully === false,
    card: (situation) =>
      pairingFailedCard('common.Pairing Failed', pairingFailureText(situation.pod), situation),
  },
];

const setupButton = (sessionIds: readonly number[], { handleSessionSetup }: TrackerActions) =>
  button(sessionIds.length > 1 ? 'common.Set up sessions' : 'common.Set up session', handleSessionSetup);

/** Whether a sync has ended, well or badly, and the user has not gone on from it yet. */
const hasSyncOutcome = ({ sessionSetup, syncedSuccessfully }: PodState) =>
  !sessionSetup && syncedSuccessfully !== null;

const syncOutcomeText = (pod: PodState) =>
  joinLines(emptySessionsText(pod), refusedSessionsText(pod), waitingSessionsText(pod));

/** What the last action on the pod has led to, until the user goes on from it or the app reads the pod again. */
const outcomes: readonly CardRule[] = [
  {
    when: ({ pod }) => pod.pairedPod?.isFlightMode === true,
    card: ({ actions }) => ({
      heading: { text: translate('trackerScreen.Pod in Airplane mode') },
      instruction: translate(
        'trackerScreen.Turn off Airplane Mode by placing the Halvorn One Pod into the vest or onto the charging dock, then hit REFRESH',
      ),
      mainButton: button('common.Refresh', actions.refresh),
    }),
  },
  {
    when: ({ pod }) =>
      hasSyncOutcome(pod) &&
      pod.syncedSuccessfully === true &&
      pod.progress === 100 &&
      (pod.completedSessions ?? []).length > 0,
    card: ({ pod, actions }) => ({
      heading: { text: translate('common.Syncing Complete'), showTick: true },
      instruction: syncOutcomeText(pod),
      mainButton: setupButton(pod.completedSessions ?? [], actions),
    }),
  },
  {
    when: ({ pod }) => hasSyncOutcome(pod) && pod.completedSessions !== null,
    card: ({ pod, actions }) => ({
      heading: { text: translate('error.No Data Available') },
      instruction:
        syncOutcomeText(pod) || translate('trackerScreen.All sessions on your pod are synced already'),
      mainButton: okButton(actions.refresh),
    }),
  },
  {
    when: ({ pod }) => hasSyncOutcome(pod),
    card: (situation) => ({
      heading: { text: translate('common.Syncing Failed') },
      instruction: joinLines(failureText(situation.pod), waitingSessionsText(situation.pod)),
      mainButton: button('common.Retry', situation.actions.retryHandleSyncSessions),
      // If one session fails in every sync, the user can still set up those that have arrived.
      secondaryButton:
        situation.pod.arrivedSessions.length > 0
          ? setupButton(situation.pod.arrivedSessions, situation.actions)
          : button('common.Not now', scanAction(situation)),
    }),
  },
  {
    when: ({ pod }) => pod.firmwareUpdatedSuccessfully === true,
    card: ({ actions }) => ({
      heading: { text: translate('trackerScreen.Update complete'), showTick: true },
      mainButton: okButton(actions.resetFirmwareUpdateSuccessState),
    }),
  },
  {
    when: ({ pod }) => pod.firmwareUpdatedSuccessfully === false,
    card: ({ pod, actions }) => ({
      heading: { text: translate('trackerScreen.Update failed') },
      instruction: failureText(pod),
      mainButton: button('common.Retry', actions.handleUpdateFirmware),
      secondaryButton: button('common.Not now', actions.leaveFailedUpdate),
    }),
  },
];

const isCharged = ({ batteryLevel }: PodState) => batteryLevel !== null && batteryLevel >= 100;

/** What the pod is doing, and what it has on it. */
const states: readonly CardRule[] = [
  {
    when: ({ pod }) => pod.podMode === PodMode.Unknown,
    card: ({ pod, actions }) => ({
      heading: { text: unreadPodTexts(pod).heading },
      instruction: joinLines(unreadPodTexts(pod).advice, waitingSessionsText(pod)),
      mainButton: button(isPodInUse(pod) ? 'common.Scanning' : 'common.Try again', actions.connect),
    }),
  },
  {
    when: ({ pod }) => pod.dataTransferMode === DataTransferMode.Syncing,
    card: () => ({
      heading: {
        text: translate('common.Syncing in progress'),
        showBusyIndicator: true,
        showProgress: true,
      },
      instruction: joinLines(
        translate(
          'common.Keep your Halvorn One Pod in range so we don’t lose connection whilst syncing your sessions',
        ),
        translate('common.Keep the app open'),
      ),
    }),
  },
  {
    when: ({ pod }) => pod.dataTransferMode === DataTransferMode.UpdatingFirmware,
    card: ({ flash }) => updateInProgressCard(flash),
  },
  {
    when: ({ pod }) => pod.podMode === PodMode.Active,
    card: ({ pod, actions }) => ({
      heading: { text: translate('trackerScreen.Your pod is recording') },
      instruction: joinLines(
        translate('common.Remove the Halvorn One Pod from your vest in order to stop recording'),
        waitingSessionsText(pod),
      ),
      secondaryButton: button('common.Refresh', actions.refresh),
    }),
  },
  {
    when: ({ pod }) =>
      isOwnBrand(pod) && (pod.canShowFirmwareUpdateAvailable || pod.pairedPod?.forcePodUpdate === true),
    card: ({ pod, actions }) => ({
      heading: { text: translate('common.New firmware found') },
      instruction:
        pod.snapshots === null
          ? translate('trackerScreen.New sessions could not be checked')
          : waitingSessionsText(pod),
      mainButton: button('common.Update', actions.handleUpdateFirmware),
      secondaryButton: button('common.Not now', actions.hideFirmwareUpdate),
    }),
  },
  {
    when: ({ pod }) => (pod.snapshots ?? []).length > 0,
    card: (situation) => {
      const { length } = situation.pod.snapshots ?? [];
      return {
        heading: {
          text:
            length > 1
              ? translate('common.{{0}} new sessions found', [length])
              : translate('common.1 new session found'),
        },
        mainButton: {
          ...button(
            length > 1 ? 'common.Sync sessions' : 'common.Sync session',
            situation.actions.handleSyncSessions,
          ),
          icon: 'icon24PxPair',
        },
        secondaryButton: button('common.Refresh', scanAction(situation)),
      };
    },
  },
  {
    when: ({ pod }) => pod.failureReason !== null && pod.snapshots === null,
    card: (situation) => ({
      heading: { text: translate('trackerScreen.New sessions could not be checked') },
      instruction: failureText(situation.pod),
      mainButton: button('common.Try again', scanAction(situation)),
    }),
  },
  {
    when: ({ pod, showNoNewSessionsFound }) => showNoNewSessionsFound && pod.snapshots !== null,
    card: ({ pod, actions }) => ({
      heading: { text: translate('common.No new sessions found') },
      instruction: readyPodText(pod),
      mainButton: okButton(actions.resetNoNewSessionsFoundState),
    }),
  },
  {
    when: ({ pod }) => pod.podMode === PodMode.Charging,
    card: ({ pod, actions }) => ({
      heading: {
        text: isCharged(pod)
          ? translate('trackerScreen.Halvorn One Pod Charged')
          : translate('trackerScreen.Halvorn One Pod Charging'),
      },
      instruction: joinLines(
        refusedSessionsText(pod),
        isCharged(pod)
          ? translate('trackerScreen.Halvorn One Pod fully charged You should now remove it from the dock')
          : translate('trackerScreen.Leave your Halvorn One Pod on the dock until it is fully charged'),
      ),
      mainButton: scanButton(actions.lookForSessions),
    }),
  },
  {
    when: ({ pod: { batteryLevel } }) =>
      batteryLevel !== null && batteryLevel !== 0 && batteryLevel <= LOW_BATTERY,
    card: (situation) => ({
      heading: { text: translate('common.Low Battery') },
      instruction: translate('common.Leave your Halvorn One Pod on the dock until fully charged'),
      mainButton: button('common.Refresh', scanAction(situation)),
    }),
  },
];

/** The card for a pod to which no rule applies. */
const readyPodCard = (situation: Situation): PodCardContent => ({
  heading: { text: translate('common.Pod Active') },
  instruction: readyPodText(situation.pod),
  mainButton: scanButton(scanAction(situation)),
});

const rules = [flashing, ...pairing, ...outcomes, ...states];

/** Decides what the tracker says of the pod, and which buttons it offers. */
export const getPodData = (situation: Situation): PodCardContent =>
  (rules.find(({ when }) => when(situation))?.card ?? readyPodCard)(situation);
