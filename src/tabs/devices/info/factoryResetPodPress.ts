import { askToConfirm, showAlert } from '@/common/alerts/alertUtil';
import { ensureChangesAllowed } from '@/common/alerts/ensureChangesAllowed';
import { logError } from '@/core/log';
import type { AppThunk } from '@/core/store/AppThunk';
import { MILLIS_IN_MINUTE } from '@/core/time/time';
import { translate } from '@/i18n/translate';
import { setShippingMode } from '@/pod/classic/podCommands';
import { callClearUploadRecords, rememberEmptying } from '@/pod/classic/uploadRecords';
import { familyOf } from '@/pod/familyOf';
import type { PodRecord } from '@/pod/PodRecord';
import { CHECKING_POD_FAILED, SNAPSHOTS_RECEIVED } from '@/pod/podActions';
import { logFactoryReset } from '@/pod/server/podServer';
import { failureText } from '@/tabs/devices/cards/cardTexts';
import { executePodCommand } from './executePodCommand';
import { findResetBlocker } from './findResetBlocker';
import { mayHaveUnsyncedSessions } from './mayHaveUnsyncedSessions';
import { withPodBusy } from './withPodBusy';

/** Reads the pod and tells the user what prevents a reset. */
const checkPodStateBeforeReset =
  (pod: PodRecord): AppThunk<Promise<boolean>> =>
  async (dispatch, getState, { api }) => {
    await dispatch(familyOf(pod).read(pod, { light: true }));
    if (api.signal.aborted) {
      return false;
    }
    switch (findResetBlocker(getState().pod)) {
      case 'notRead':
        showAlert(translate('common.Factory Reset Kinetag'), failureText(getState().pod));
        return false;
      case 'notOnDock':
        showAlert(
          translate('common.Pod Not on Charging Dock'),
          translate('common.Please place the pod on the charging dock to continue'),
        );
        return false;
      case 'notCharged':
        showAlert(
          translate('common.Pod Not Charged'),
          translate('common.Please leave the pod on the charging dock and charge to at least 20%'),
        );
        return false;
      default:
        return true;
    }
  };

const confirmSessionLoss =
  (pod: PodRecord): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const hasUnsynced = (getState().pod.snapshots ?? []).length > 0;
    if (!hasUnsynced && !(await dispatch(mayHaveUnsyncedSessions(pod)))) {
      return true;
    }
    return askToConfirm(
      translate('common.Unsynced Sessions'),
      translate(
        'common.You will lose all unsynced sessions if you proceed with the factory reset, are you sure you wish to proceed?',
      ),
    );
  };

/** Clears the server's upload records only once the pod is empty: they say which sessions need no upload. */
const factoryResetPod =
  (pod: PodRecord): AppThunk<Promise<boolean>> =>
  async (dispatch, _getState, { api }) => {
    await rememberEmptying(api, pod.uuid, 'begun').catch(logError);
    if (!(await dispatch(executePodCommand(setShippingMode)))) {
      return false;
    }
    // The pod is now empty and off, so nothing that was read from it is true any more.
    dispatch(CHECKING_POD_FAILED('The pod was emptied and has switched itself off'));
    dispatch(SNAPSHOTS_RECEIVED([]));
    await rememberEmptying(api, pod.uuid, 'done').catch(logError);
    if (await dispatch(callClearUploadRecords(pod.uuid))) {
      dispatch(logFactoryReset(pod));
    }
    return true;
  };

/** If the user takes longer to answer, the pod is checked again: it may have recorded another match. */
const MAX_TIME_TO_ANSWER_MS = MILLIS_IN_MINUTE;

/** Asks for confirmation, and tells the user when the pod was not reset. */
export const factoryResetPodPress =
  (): AppThunk<Promise<void>> =>
  async (dispatch, getState, { api }) => {
    const { pairedPod } = getState().pod;
    if (
      !dispatch(ensureChangesAllowed()) ||
      !pairedPod ||
      !(await dispatch(checkPodStateBeforeReset(pairedPod))) ||
      !(await dispatch(confirmSessionLoss(pairedPod)))
    ) {
      return;
    }
    const title = translate('common.Factory Reset Kinetag');
    const question = translate('common.Are you sure you want to factory reset your Halvorn One Pod?');
    const askedAt = Date.now();
    if (api.signal.aborted || !(await askToConfirm(title, question))) {
      return;
    }
    if (Date.now() - askedAt > MAX_TIME_TO_ANSWER_MS) {
      await dispatch(factoryResetPodPress());
      return;
    }
    const isReset = await dispatch(withPodBusy(factoryResetPod(pairedPod)));
    if (!isReset && !api.signal.aborted) {
      showAlert(
        title,
        translate('trackerScreen.Make sure your Halvorn One Pod is in range and on the charging dock'),
      );
    }
  };
