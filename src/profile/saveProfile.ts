import { MixpanelInstance } from '@/core/analytics/MixpanelInstance';
import { sendChange } from '@/core/api/changes/sendChange';
import { UPDATE_PROFILE, UPDATE_SPORT } from '@/core/api/endpoints';
import type { AppThunk } from '@/core/store/AppThunk';
import { SPORT_UPDATE_SUCCESS, UPDATE_IS_PROFILE_COMPLETE } from '@/core/user/userDataSlice';
import { birthDateSeconds } from './birthDate';
import { PROFILE_SAVED } from './profileSlice';

export interface ProfileChanges {
  displayName?: string;
  genderID?: number;
  /** "9th May 2000". */
  dob?: string;
  subPositionId?: number;
  /** Kilograms. */
  weight?: string | number;
  /** "1" for kilograms, "2" for pounds. Undefined keeps the saved type. */
  weightType?: string;
}

/** Saves the changes. Resolves to true when the server has them; the app then loads the profile again. */
export const updateProfile =
  (playerId: number, changes: ProfileChanges): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const { displayName, genderID, dob, subPositionId, weight, weightType } = changes;
    const body = {
      playerId,
      genderID,
      displayName,
      dateBirth: dob === undefined ? undefined : birthDateSeconds(dob),
      subPositionID: subPositionId,
      weight,
      weightType,
    };
    const saved = PROFILE_SAVED({
      displayName,
      genderID,
      dateOfBirth: body.dateBirth,
      subPositionID: subPositionId,
      weight: weight === undefined ? undefined : Number(weight),
      weightType,
    });
    const save = sendChange(
      (api) => api.patch(UPDATE_PROFILE({ playerId }), body, { expectsData: true }),
      saved,
      { subject: 'profile' },
    );
    if (!(await dispatch(save))) {
      return false;
    }
    dispatch(UPDATE_IS_PROFILE_COMPLETE(true));
    const person = {
      $name: displayName,
      $gender: genderID,
      $dob: dob,
      Weight: weight,
      SubPositionID: subPositionId,
      PlayerId: playerId,
      WeightType: weightType,
    };
    MixpanelInstance.getPeople().set(person);
    MixpanelInstance.track('Profile Updated', person);
    MixpanelInstance.flush();
    return true;
  };

interface SportChoice {
  sportID: number;
  sportName?: string;
}

/** Saves the player's own sport. Resolves to true once the server has it. */
export const updateSport =
  (playerId: number, { sportID, sportName }: SportChoice): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const body = { playerId, sportID, sportName };
    const save = sendChange(
      (api) => api.patch(UPDATE_SPORT({ playerId }), body, { expectsData: true }),
      PROFILE_SAVED({ sportID }),
      { subject: 'profile' },
    );
    if (!(await dispatch(save))) {
      return false;
    }
    dispatch(SPORT_UPDATE_SUCCESS());
    MixpanelInstance.track('Sport Updated', body);
    return true;
  };
