import { askToConfirm, showAlert } from '@/common/alerts/alertUtil';
import { ensureChangesAllowed } from '@/common/alerts/ensureChangesAllowed';
import type { AppThunk } from '@/core/store/AppThunk';
import { translate } from '@/i18n/translate';
import { updateFlightMode } from '@/pod/classic/podCommands';
import { trackPodSetting } from './trackPodSetting';
import { withPodBusy } from './withPodBusy';

const confirmFlightMode = () =>
  askToConfirm(
    translate('common.Airplane Mode'),
    translate('common.Are you sure you want to place your Halvorn One Pod in Airplane Mode?'),
  );

/** Asks for confirmation, and tells the user the outcome. */
export const handleSetFlightMode =
  (): AppThunk<Promise<void>> =>
  async (dispatch, getState, { api }) => {
    const { pairedPod } = getState().pod;
    if (!dispatch(ensureChangesAllowed()) || !pairedPod || !(await confirmFlightMode())) {
      return;
    }
    const isOn = await dispatch(withPodBusy(updateFlightMode(pairedPod)));
    if (api.signal.aborted) {
      return;
    }
    if (isOn) {
      trackPodSetting('Airplane Mode Button Pressed', 'settingsSetAirplaneMode');
    } else {
      trackPodSetting('Airplane Mode Failed', 'settingsSetAirplaneModeFailed');
    }
    showAlert(
      translate('common.Airplane Mode'),
      translate(
        isOn
          ? 'kinetagInfoScreen.Airplane mode turned on successfully'
          : 'common.Unable to turn on airplane mode Please try again',
      ),
    );
  };
