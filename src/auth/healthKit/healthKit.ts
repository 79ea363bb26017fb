import { formChanged } from '@/common/forms/formSlice';
import { logError } from '@/core/log';
import type { AppThunk } from '@/core/store/AppThunk';
import { isIOS, osVersion } from '@/platform/device/os';
import { HealthKitService } from '@/platform/services/healthKit';
import { HEALTHKIT_STATUS_CHANGE } from './healthKitStatusSlice';

/** When the app starts: reads whether it may use the phone's health data, without asking the user. */
export const checkAndUpdateHealthKitStatus = (): AppThunk<Promise<void>> => async (dispatch) => {
  try {
    const isHealthKitAuthorized = await HealthKitService.isHealthKitAuthorized();
    dispatch(HEALTHKIT_STATUS_CHANGE({ canEnableHealthKit: !isHealthKitAuthorized, isHealthKitAuthorized }));
  } catch (error) {
    logError(error);
  }
};

/**
 * Asks the user for access to the health data, and reads their answer. iOS asks only once, so for a user who was asked
 * before, this only reads the answer.
 */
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
 * When a session is set up: reads the user's answer if they were asked for access before. If not, the screen offers to
 * ask them. The result is always false, and says nothing about the access.
 */
export const checkHealthKitStatus = (): AppThunk<Promise<false>> => async (dispatch) => {
  if (!isIOS()) {
    return false;
  }
  try {
    // Before iOS 12 the app can't find out whether it has asked, only whether the user has agreed.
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

/** Lets the user fill in their profile by hand. */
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

/** Enters values from the phone's health data into a profile form. Fields without such a value stay as they are. */
export const updateHealthKit =
  (form: string, values: HealthValues): AppThunk =>
  (dispatch) => {
    for (const [field, value] of Object.entries(values)) {
      if (value !== undefined) {
        dispatch(formChanged({ form, field, value }));
      }
    }
  };
