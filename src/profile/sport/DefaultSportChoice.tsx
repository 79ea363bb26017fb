import { useState } from 'react';
import { ATTENTION_ANSWERED } from '@/attention/attentionSlice';
import { saveAndShowSuccess } from '@/common/alerts/saveAndShowSuccess';
import Analytics from '@/core/analytics/Analytics';
import { mapSportNameToSportIdAndPositions, SportIds } from '@/core/reference/sports';
import { router } from '@/core/router/router';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { updateSport } from '@/profile/saveProfile';
import { SportList } from './SportList';

export interface DefaultSportChoiceProps {
  /** True for a new user's first choice, which appears over the home screen and can't be skipped. */
  ftue?: boolean;
  /** True when opened from the profile's card. */
  fromProfileScreen?: boolean;
}

/** Lets the player choose their default sport, and saves it. */
export const DefaultSportChoice = ({ ftue = false, fromProfileScreen = false }: DefaultSportChoiceProps) => {
  const dispatch = useAppDispatch();
  const sports = useAppSelector(({ position }) => position.sports);
  const playerId = useAppSelector(({ userData }) => userData.playerId);
  const profile = useAppSelector((state) => state.profile.profileData);
  const savedSport = profile?.sportID;
  /** Null until the player has tapped a sport. */
  const [chosenSport, setChosenSport] = useState<number | null>(null);
  const [isBusy, setIsBusy] = useState(false);
  const selectedSport = chosenSport ?? savedSport ?? SportIds.soccer;

  /** In the profile's tab, the success screen has a name of its own. */
  const openSuccess = () => {
    // A link may have opened a scene below the first choice, which the success screen would leave behind.
    if (ftue && router.currentScene() !== 'homeScreen') {
      return;
    }
    if (fromProfileScreen) {
      router.open('profileChangeSportSuccessScreen', { fromProfileScreen, modSportId: selectedSport });
    } else {
      router.open('changeSportSuccessScreen', { fromSettingsScreen: !ftue, modSportId: selectedSport });
    }
  };

  const save = async () => {
    Analytics.trackEvent('SportSelectionScreen', 'Sport Select Pressed');
    // Until the profile is loaded, the saved sport is unknown, and any sport that the user taps counts as a change.
    const isUnchanged = profile ? selectedSport === savedSport : chosenSport === null;
    if (isUnchanged && !ftue) {
      router.pop();
      return;
    }
    if (playerId === null) {
      return;
    }
    setIsBusy(true);
    const sportName = mapSportNameToSportIdAndPositions(selectedSport, sports);
    const change = updateSport(playerId, { sportID: selectedSport, sportName });
    if (await dispatch(saveAndShowSuccess(change, openSuccess))) {
      // Dispatched only now, because the next pop-up would otherwise cover the success screen.
      dispatch(ATTENTION_ANSWERED('sportChoice'));
    }
    setIsBusy(false);
  };

  return (
    <SportList
      title={translate('common.My Sport')}
      leftIcon="icon24PxArrowLeftBack"
      onLeave={router.pop}
      isLeaveHidden={ftue}
      sports={sports}
      selectedSport={selectedSport}
      onSelect={setChosenSport}
      buttonText={translate('common.Set as Default')}
      isBusy={isBusy}
      onConfirm={save}
    />
  );
};
