import { formChanged } from '@/common/forms/formSlice';
import { logError } from '@/core/log';
import type { AppThunk } from '@/core/store/AppThunk';
import { isIOS, osVersion } from '@/platform/device/os';
import { HealthKitService } from '@/platform/services/healthKit';
import { HEALTHKIT_STATUS_CHANGE } from './healthKitStatusSlice';

/** Checks whether the app may use the phone's health data. It never fails: without an answer nothing changes. */
export const checkAndUpdateHealthKitStatus = (): AppThunk<Promise<void>> => async (dispatch) => {
  try {
    const isHealthKitAuthorized = await HealthKitService.isHealthKitAuthorized();
    dispatch(HEALTHKIT_STATUS_CHANGE({ canEnableHealthKit: !isHealthKitAuthorized, isHealthKitAuthorized }));
  } catch (error) {
    logError(error);
  }
};

/** Asks the user for access to the health data. Later they can change it only in the phone's settings. */
export const initialiseHealthKit = (): AppThunk<Promise<void>> => async (dispatch) => {
  try {
    await HealthKitService.initializeHealthKit();
    const isHealthKitAuthorized = await HealthKitService.isHealthKitAuthorized();
    dispatch(HEALTHKIT_STATUS_CHANGE({ canEnableHealthKit: false, isHealthKitAuthorized }));
  } catch (error) {
    logError(error);
  }
};

/**
 * Reads the user's answer if they have been asked for access before. If not, the app may still ask. Always resolves
 * to false.
 */
export const checkHealthKitStatus = (): AppThunk<Promise<false>> => async (dispatch) => {
  if (!isIOS()) {
    return false;
  }
  try {
    const wasAsked = await (osVersion() >= 12
      ? HealthKitService.hasAuthorizationBeenRequested()
      : HealthKitService.isHealthKitAuthorized());
    if (wasAsked) {
      dispatch(initialiseHealthKit());
    } else {
      dispatch(HEALTHKIT_STATUS_CHANGE({ canEnableHealthKit: true, isHealthKitAuthorized: false }));
    }
  } catch (error) {
    logError(error);
  }
  return false;
};

export const skipHealthKitSetup = (): AppThunk => (dispatch) => {
  dispatch(HEALTHKIT_STATUS_CHANGE({ skipForNow: true }));
};

interface HealthValues {
  /** The date in the form's format. */
  dob?: string;
  /** The weight in the form's unit. */
  weight?: string;
  genderID?: number;
}

/** Fills a profile form from the phone's health data. Fields without health data stay as they are. */
export const updateHealthKit =
  (form: string, values: HealthValues): AppThunk =>
  (dispatch) => {
    for (const [field, value] of Object.entries(values)) {
      if (value !== undefined) {
        dispatch(formChanged({ form, field, value }));
      }
    }
  };
