import { useEffect } from 'react';
import { updateHealthKit } from '@/auth/healthKit/healthKit';
import { logError } from '@/core/log';
import { kilogramsToPounds } from '@/core/reference/weight';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { HealthKitService, type HealthProfile } from '@/platform/services/healthKit';
import { birthDateText, nearestDay } from '@/profile/birthDate';
import { PROFILE_EDIT_FORM } from './profileForm';

/** Turns the phone's health data into form values. A missing birth date is taken from the profile. */
export const formValuesFrom = (
  { dateOfBirth, weight, genderId }: HealthProfile,
  isInPounds: boolean,
  ownBirthDate?: number,
) => {
  const born = dateOfBirth == null ? ownBirthDate : nearestDay(dateOfBirth);
  return {
    dob: born === undefined ? undefined : birthDateText(born),
    weight: weight ? String(isInPounds ? kilogramsToPounds(weight) : Math.round(weight)) : undefined,
    genderID: genderId ?? undefined,
  };
};

/** Fills the form from the phone's health data, once, after the user has allowed it. */
export const usePrefillFromHealthData = (isInPounds: boolean) => {
  const dispatch = useAppDispatch();
  const mayReadHealthData = useAppSelector(
    ({ healthKitStatus }) => healthKitStatus.isHealthKitAuthorized && !healthKitStatus.skipForNow,
  );

  const ownBirthDate = useAppSelector(({ profile }) => profile.profileData?.dateOfBirth);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a second run would undo the player's changes.
  useEffect(() => {
    if (!mayReadHealthData) {
      return;
    }
    let isShown = true;
    HealthKitService.getProfileInfo()
      .then((healthData) => {
        if (healthData && isShown) {
          dispatch(updateHealthKit(PROFILE_EDIT_FORM, formValuesFrom(healthData, isInPounds, ownBirthDate)));
        }
      })
      .catch(logError);
    return () => {
      isShown = false;
    };
  }, [mayReadHealthData, dispatch]);
};
