import { CommandRow, SettingsCard } from '@/common/settingsList/SettingsCard';
import { getSportIcon, mapSportNameToSportIdAndPositions } from '@/core/reference/sports';
import { useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { openSetting } from './openSetting';

export const SportCard = () => {
  const sports = useAppSelector(({ position }) => position.sports);
  const profile = useAppSelector((state) => state.profile.profileData);
  const sportId = profile?.sportID;
  return (
    <SettingsCard icon={getSportIcon(sportId)} heading={translate('common.My Sport')}>
      <CommandRow
        text={
          profile && sportId === undefined
            ? translate('common.Select your sport')
            : (mapSportNameToSportIdAndPositions(sportId, sports) ?? '–')
        }
        onPress={openSetting('sportSelectionScreen', 'My Sport button pressed')}
      />
    </SettingsCard>
  );
};
