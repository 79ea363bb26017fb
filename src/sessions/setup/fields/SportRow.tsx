import { StyleSheet, View } from 'react-native';
import { Icon, scaleModerate } from 'ui-components';
import BodyText from '@/common/components/BodyText';
import { SportPositionPicker } from '@/common/fields/SportPositionPicker';
import { Loaded } from '@/common/loading/Loaded';
import { useLoad } from '@/common/loading/useLoad';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { getSports } from '@/core/reference/loadReferenceLists';
import { getSportIcon } from '@/core/reference/sports';
import { useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';

interface SportRowProps {
  value: number;
  onChange: (sportId: number) => void;
}

/** Loads the names of the sports. Until then the picker is missing, since it could not show the current sport. */
const MissingSports = () => <Loaded load={useLoad(getSports)}>{() => null}</Loaded>;

/** The picker for the sport of the session. */
export const SportRow = ({ value, onChange }: SportRowProps) => {
  const sports = useAppSelector(({ position }) => position.sports);
  return (
    <View>
      <BodyText style={styles.heading}>{translate('sessionSetupTypeScreen.Sport Played')}</BodyText>
      {sports.length > 0 ? (
        <View style={styles.sport}>
          <Icon name={getSportIcon(value)} size={scaleModerate(24)} color={appColors.PRIMARY_HALVORN_WHITE} />
          <SportPositionPicker
            heading={translate('common.Select your sport')}
            value={value}
            onValueChange={(sportId) => onChange(Number(sportId))}
            placeholder={value ? '–' : translate('sportPicker.Not Set')}
            pickerContainerStyle={styles.sportPicker}
            testID="sessionSetupSportPicker"
          >
            {[
              { key: 0, value: 0, label: `${translate('common.Select your sport')}...` },
              ...sports.map(({ sportId, name }) => ({ key: sportId, value: sportId, label: name })),
            ]}
          </SportPositionPicker>
        </View>
      ) : (
        <MissingSports />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  heading: { ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_3, textAlign: 'center' },
  sport: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleModerate(12),
    marginTop: scaleModerate(12),
    paddingBottom: scaleModerate(8),
    borderBottomWidth: 1,
    borderColor: `${appColors.PRIMARY_HALVORN_WHITE}40`,
  },
  sportPicker: { flex: 1 },
});
