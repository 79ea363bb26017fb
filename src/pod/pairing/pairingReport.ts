import { MixpanelInstance } from '@/core/analytics/MixpanelInstance';
import type { AppAction, AppThunk } from '@/core/store/AppThunk';
import { PAIR_POD_SUCCESS_CHANGE } from '@/pod/podActions';

export const AnalyticsPairingErrorReasons = {
  PodScanFailed: 'Pod Scan Failed',
  PodPairingFailed: 'Pod Pairing Failed',
  /** The spelling mistake stays: existing analytics reports use this name. */
  PodAlreadyRegisted: 'Pod Already Registed',
} as const;

export const trackPairingError = (reason: string) => MixpanelInstance.track(`Pairing Error: ${reason}`);

/** Ends a failed pairing and reports the reason. */
export const reportPairingFailure =
  (failure: AppAction, reason: string): AppThunk =>
  (dispatch) => {
    dispatch(failure);
    trackPairingError(reason);
    dispatch(PAIR_POD_SUCCESS_CHANGE(false));
  };
