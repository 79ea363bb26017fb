import { useEffect } from 'react';
import { updateHealthKit } from '@/auth/healthKit/healthKit';
import { logError } from '@/core/log';
import { kilogramsToPounds } from '@/core/reference/weight';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { HealthKitService } from '@/platform/services/healthKit';
import { birthDateText } from '@/profile/birthDate';
import { PROFILE_EDIT_FORM } from './profileForm';

/** Fills the form from the phone's health data, once, after the user has allowed it. */
export const usePhoneProfile = (isInPounds: boolean) => {
  const dispatch = useAppDispatch();
  const mayAsk = useAppSelector(
    ({ healthKitStatus }) => healthKitStatus.isHealthKitAuthorized && !healthKitStatus.skipForNow,
  );

  // biome-ignore lint/correctness/useExhaustiveDependencies: a later change of the unit is the player's own.
  useEffect(() => {
    if (!mayAsk) {
      return;
    }
    let isShown = true;
    HealthKitService.getProfileInfo()
      .then((known) => {
        if (known && isShown) {
          const { dateOfBirth, weight = 0, genderId } = known;
          const values = {
            dob: dateOfBirth && birthDateText(dateOfBirth),
            weight: isInPounds ? kilogramsToPounds(weight) : Math.round(weight),
            genderID: genderId,
          };
          dispatch(updateHealthKit(PROFILE_EDIT_FORM, values));
        }
      })
      .catch(logError);
    return () => {
      isShown = false;
    };
  }, [mayAsk, dispatch]);
};
