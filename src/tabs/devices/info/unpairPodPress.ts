import { askToConfirm, showAlert } from '@/common/alerts/alertUtil';
import { ensureChangesAllowed } from '@/common/alerts/ensureChangesAllowed';
import type { AppThunk } from '@/core/store/AppThunk';
import { translate } from '@/i18n/translate';
import type { PodRecord } from '@/pod/PodRecord';
import { unpairPod } from '@/pod/pairing/unpairPod';
import { getTeams } from '@/teams/loadTeams';
import { mayHaveUnsyncedSessions } from './mayHaveUnsyncedSessions';
import { trackPodSetting } from './trackPodSetting';
import { withPodBusy } from './withPodBusy';

interface UnpairTexts {
  title: string;
  question: string;
  success: string;
  failure: string;
}

/** Adds a warning to the question when sessions may still be on the pod. */
const withWarning =
  (question: string, pod: PodRecord | null): AppThunk<Promise<string>> =>
  async (dispatch) => {
    if (!pod || !(await dispatch(mayHaveUnsyncedSessions(pod)))) {
      return question;
    }
    const warning = translate(
      'kinetagInfoScreen.Sessions that are still on the pod go to whoever pairs it next',
    );
    return `${question}\n\n${warning}`;
  };

/** Asks the user first, and tells them the outcome. Resolves to true when the pod is no longer theirs. */
export const unpairPodPress =
  ({ title, question, success, failure }: UnpairTexts): AppThunk<Promise<boolean>> =>
  async (dispatch, getState, { api }) => {
    const { pairedPod } = getState().pod;
    if (!dispatch(ensureChangesAllowed())) {
      return false;
    }
    const wholeQuestion = await dispatch(withWarning(question, pairedPod));
    if (api.signal.aborted || !(await askToConfirm(title, wholeQuestion))) {
      return false;
    }
    trackPodSetting('Unpair Smart Tracker Button Pressed', 'settingsUnpairPod');
    if (pairedPod) {
      await dispatch(withPodBusy(unpairPod(pairedPod.uuid)));
    }
    if (api.signal.aborted) {
      return false;
    }
    const isUnpaired = getState().pod.pairedPod === null;
    if (isUnpaired) {
      dispatch(getTeams());
    }
    showAlert(title, isUnpaired ? success : failure);
    return isUnpaired;
  };
