import { askToConfirm, showAlert } from '@/common/alerts/alertUtil';
import { canChangeAccount } from '@/common/alerts/canChangeAccount';
import type { AppThunk } from '@/core/store/AppThunk';
import { translate } from '@/i18n/translate';
import { unpairPod } from '@/pod/pairing/unpairPod';
import type { PodState } from '@/pod/podSlice';
import { getTeams } from '@/teams/loadTeams';
import { trackPodSetting } from './trackPodSetting';
import { whilePodIsBusy } from './whilePodIsBusy';

/** The texts of the questions. */
interface UnpairTexts {
  title: string;
  question: string;
  success: string;
  failure: string;
}

/** A pod that has not listed its sessions may hold some. */
const mayHoldSessions = ({ snapshots }: PodState) => snapshots?.length !== 0;

const warning = () =>
  translate('kinetagInfoScreen.Sessions that are still on the pod go to whoever pairs it next');

/** Asks first. Resolves to true when the pod no longer is the user's; the user has then been told. */
export const unpairPodPress =
  ({ title, question, success, failure }: UnpairTexts): AppThunk<Promise<boolean>> =>
  async (dispatch, getState, { api }) => {
    const fullQuestion = mayHoldSessions(getState().pod) ? `${question}\n\n${warning()}` : question;
    if (!dispatch(canChangeAccount()) || !(await askToConfirm(title, fullQuestion))) {
      return false;
    }
    trackPodSetting('Unpair Smart Tracker Button Pressed', 'settingsUnpairPod');
    const { pairedPod } = getState().pod;
    if (pairedPod) {
      await dispatch(whilePodIsBusy(unpairPod(pairedPod.uuid)));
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
