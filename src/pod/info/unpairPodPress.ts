import { askToConfirm, showAlert } from '@/common/alerts/alertUtil';
import { canReachServer } from '@/common/alerts/canReachServer';
import type { AppThunk } from '@/core/store/AppThunk';
import { unpairPod } from '@/pod/pairing/pairing';
import { getTeams } from '@/teams/loadTeams';
import { trackPodSetting } from './trackPodSetting';
import { whilePodIsBusy } from './whilePodIsBusy';

/** How a screen calls the pod. */
export interface UnpairTexts {
  title: string;
  question: string;
  success: string;
  failure: string;
}

/** Asks first. Answers whether the pod no longer is the user's, and then has said so. */
export const unpairPodPress =
  ({ title, question, success, failure }: UnpairTexts): AppThunk<Promise<boolean>> =>
  async (dispatch, getState, { api }) => {
    if (!canReachServer() || !(await askToConfirm(title, question))) {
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
