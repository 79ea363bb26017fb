import type { AppThunk } from '@/core/store/AppThunk';
import { sleep } from '@/core/time/waiting';
import { translate } from '@/i18n/translate';
import { alert } from '@/platform/dialogs/alert';
import { familyOf } from '@/pod/familyOf';
import { isPodNotFound, messageOf } from '@/pod/link/messageOf';
import {
  FORCE_POLL_START,
  FORCE_POLL_STOP,
  NOTIFICATION_CLOSE,
  NOTIFICATION_ERROR,
  NOTIFICATION_OPEN,
  NOTIFICATION_RECEIVED,
  POLLING_RUNNING,
  POLLING_STOPPED,
  PodNoticeType,
} from '@/pod/podActions';
import { isUnexplained, podFailure } from '@/pod/podFailure';
import { type RecordedSession, sessionNumberOf } from '@/pod/RecordedSession';
import { sessionsToOffer } from '@/pod/upload/podList';

const POLL_INTERVAL = 45_000;

let pollTimer: ReturnType<typeof setInterval> | null = null;

/** The sessions that were announced last, so that they are not announced again. */
let announced: string | null = null;

const showOutcome = (message: Parameters<typeof translate>[0], button: string) =>
  alert(translate('common.Scan Complete'), translate(message), [{ text: button }]);

/** Tells the user of new sessions on the pod, or removes the notice when there are none. */
export const raiseSessionsNotification =
  (snapshots: RecordedSession[] | null): AppThunk =>
  (dispatch) => {
    if (!snapshots || snapshots.length === 0) {
      announced = null;
      dispatch(NOTIFICATION_RECEIVED());
      return;
    }
    const key = snapshots.map(sessionNumberOf).join('-');
    if (key !== announced) {
      announced = key;
      dispatch(NOTIFICATION_RECEIVED({ notificationType: PodNoticeType.newSession, data: snapshots }));
    }
  };

const showFailure =
  (error: unknown): AppThunk =>
  (dispatch) => {
    const { failureReason } = podFailure(error);
    if (failureReason === 'recording') {
      showOutcome('trackerScreen.Your pod is recording', translate('common.ok'));
      return;
    }
    if (!isPodNotFound(error)) {
      dispatch(NOTIFICATION_ERROR(messageOf(error)));
    }
    showOutcome(
      isUnexplained(failureReason)
        ? 'notificationActions.No pod found'
        : 'trackerScreen.New sessions could not be checked',
      translate('common.ok'),
    );
  };

/** Looks for new sessions. Skips a busy pod, and ignores the result of a cancelled poll. */
const poll =
  ({ isForced }: { isForced: boolean }): AppThunk<Promise<void>> =>
  async (dispatch, getState, { api }) => {
    const { pairedPod, isBusy } = getState().pod;
    if (!pairedPod || isBusy) {
      return;
    }
    const timerAtStart = pollTimer;
    const isCancelled = () => {
      const hasPollingStopped = pollTimer !== timerAtStart;
      // A forced poll itself makes the pod busy.
      const hasOtherWork = !isForced && getState().pod.isBusy;
      return api.signal.aborted || hasPollingStopped || hasOtherWork;
    };
    if (isForced) {
      dispatch(FORCE_POLL_START());
    }
    try {
      const snapshots = sessionsToOffer(await dispatch(familyOf(pairedPod).list(pairedPod)));
      if (isCancelled()) {
        return;
      }
      dispatch(raiseSessionsNotification(snapshots));
      if (snapshots.length === 0) {
        showOutcome('error.No Sessions found', translate('common.ok').toUpperCase());
      }
    } catch (error) {
      if (!isCancelled()) {
        dispatch(showFailure(error));
      }
    } finally {
      if (isForced) {
        dispatch(FORCE_POLL_STOP());
      }
    }
  };

export const forcePoll = () => poll({ isForced: true });

export const startPolling = (): AppThunk => (dispatch) => {
  if (pollTimer === null) {
    pollTimer = setInterval(() => dispatch(poll({ isForced: false })), POLL_INTERVAL);
    dispatch(forcePoll());
    dispatch(POLLING_RUNNING());
  }
};

export const stopPolling = (): AppThunk => (dispatch) => {
  if (pollTimer !== null) {
    clearInterval(pollTimer);
    pollTimer = null;
    dispatch(POLLING_STOPPED());
  }
};

export const simulateNewSession =
  (snapshots: RecordedSession[], delaySeconds: number): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (delaySeconds > 0) {
      await sleep(delaySeconds * 1000);
    }
    dispatch(raiseSessionsNotification(snapshots));
  };

export const openNotification = (): AppThunk => (dispatch) => {
  dispatch(NOTIFICATION_OPEN());
};

export const closeNotification = (): AppThunk => (dispatch) => {
  dispatch(NOTIFICATION_CLOSE());
};
