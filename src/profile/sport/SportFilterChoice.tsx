import { useState } from 'react';
import Analytics from '@/core/analytics/Analytics';
import { SportIds } from '@/core/reference/sports';
import { router } from '@/core/router/router';
import { useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { SportList } from './SportList';

export interface SportFilterChoiceProps {
  /** -1 for all sports. */
  currentFilterSport: number;
  /** The sports of the user's sessions. */
  sessionSports: readonly number[];
  /** Despite its name, receives the chosen sport when this screen closes. */
  getReturnedSportFilterID: (sportId: number) => void;
}

/** Lets the user choose the sport whose sessions a list shows. Returns the choice to the list when it closes. */
export const SportFilterChoice = ({
  currentFilterSport,
  sessionSports,
  getReturnedSportFilterID,
}: SportFilterChoiceProps) => {
  const sports = useAppSelector(({ position }) => position.sports);
  const [selectedSport, setSelectedSport] = useState(currentFilterSport);

  const allSports = { sportId: SportIds.allSports, name: translate('sessionsListScreen.All Sports') };
  const leave = () => {
    getReturnedSportFilterID(selectedSport);
    router.pop();
  };

  return (
    <SportList
      title={translate('sessionsListScreen.Show Sessions')}
      leftIcon="icon24PxCross"
      onLeave={leave}
      sports={[allSports, ...sports.filter(({ sportId }) => sessionSports.includes(sportId))]}
      selectedSport={selectedSport}
      onSelect={setSelectedSport}
      buttonText={translate('sessionsListScreen.Apply Filter')}
      onConfirm={() => {
        Analytics.trackEvent('SportSelectionScreen', 'Apply Filter Pressed');
        leave();
      }}
    />
  );
};
