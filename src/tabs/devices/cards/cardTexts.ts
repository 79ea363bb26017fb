import { translate } from '@/i18n/translate';
import { isUnexplained, type PodFailureReason } from '@/pod/podFailure';
import type { PodState } from '@/pod/podSlice';

type Text = Parameters<typeof translate>[0];

interface FailureTexts {
  /** What failed. */
  cause: Text;
  /** What the user can do about it. */
  advice: Text;
}

const TEXTS: Record<PodFailureReason, FailureTexts> = {
  permission: {
    cause: 'error.bluetooth-error',
    advice: 'error.bluetooth-error-permission',
  },
  pod: {
    cause: 'trackerScreen.Connection to your pod lost',
    advice: 'trackerScreen.Keep it charged and close to your phone',
  },
  app: {
    cause: 'error.An error occurred',
    advice: 'trackerScreen.Try again later',
  },
  notFound: {
    cause: 'trackerScreen.Pod not found',
    advice: 'trackerScreen.Make sure your Halvorn One Pod is in range and on the charging dock',
  },
  battery: {
    cause: 'common.Pod Not Charged',
    advice: 'common.Leave your Halvorn One Pod on the dock until fully charged',
  },
  recording: {
    cause: 'trackerScreen.Halvorn One Pod is still in vest',
    advice: 'common.To end the session it needs to be removed',
  },
  firmware: {
    cause: 'trackerScreen.Your pod did not take the update',
    advice: 'trackerScreen.Try again later',
  },
  network: {
    cause: 'trackerScreen.No internet connection',
    advice: 'trackerScreen.Find better reception, then try again',
  },
  server: {
    cause: 'trackerScreen.Problem on our server',
    advice: 'trackerScreen.Wait a few minutes, then try again',
  },
  signIn: {
    cause: 'trackerScreen.Your sign-in has expired',
    advice: 'trackerScreen.Sign out in the settings, then sign in again',
  },
  sessions: {
    cause: 'trackerScreen.Not every session could be transferred',
    advice: 'trackerScreen.Try again later',
  },
  phoneFull: {
    cause: 'trackerScreen.Your phone has no space left',
    advice: 'trackerScreen.Free some space, then try again',
  },
  notYours: {
    cause: 'trackerScreen.Pod no longer paired to your account',
    advice: 'trackerScreen.Pair it again to sync its sessions',
  },
};

export const causeOf = (failureReason: PodFailureReason) => translate(TEXTS[failureReason].cause);
export const adviceOn = (failureReason: PodFailureReason) => translate(TEXTS[failureReason].advice);

/** What failed and what to do, for a card whose heading says only that something failed. */
export const reasonText = (failureReason: PodFailureReason) =>
  `${causeOf(failureReason)}. ${adviceOn(failureReason)}`;

/** Says after a failure that the sessions are still safe on the pod. */
export const waitingSessionsText = ({ snapshots }: PodState) => {
  const count = snapshots?.length ?? 0;
  if (count === 0) {
    return '';
  }
  return count > 1
    ? translate('trackerScreen.{{0}} sessions are still on your pod', [count])
    : translate('trackerScreen.1 session is still on your pod');
};

/** Says how many sessions stay on the pod because the server can't read them. */
export const refusedSessionsText = ({ refusedSessions }: PodState) => {
  if (refusedSessions === 0) {
    return '';
  }
  return refusedSessions > 1
    ? translate('trackerScreen.{{0}} sessions can not be read by our server', [refusedSessions])
    : translate('trackerScreen.1 session can not be read by our server');
};

/** Says how many recordings of the last sync were empty. */
export const emptySessionsText = ({ emptySessions }: PodState) => {
  if (emptySessions === 0) {
    return '';
  }
  return emptySessions > 1
    ? translate('trackerScreen.{{0}} recordings were empty', [emptySessions])
    : translate('trackerScreen.1 recording was empty');
};

export const joinLines = (...texts: string[]) => texts.filter(Boolean).join('\n');

/** Whether the app is loading, reading, syncing or updating the pod. */
export const isPodInUse = ({ silentLoading, isBusy }: PodState) => silentLoading || isBusy;

/** The text for a pod that has not been read yet. */
export const unreadPodTexts = (pod: PodState) => {
  const { failureReason } = pod;
  if (failureReason !== null && !isUnexplained(failureReason)) {
    return { heading: causeOf(failureReason), advice: adviceOn(failureReason) };
  }
  return {
    heading: translate(
      isPodInUse(pod) ? 'trackerScreen.Looking for your pod' : 'trackerScreen.No Halvorn One Pod found',
    ),
    advice: translate('trackerScreen.Make sure your Halvorn One Pod is charged and in range'),
  };
};

export const failureText = ({ failureReason }: PodState) => reasonText(failureReason ?? 'pod');
