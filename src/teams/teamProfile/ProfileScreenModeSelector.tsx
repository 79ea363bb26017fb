import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import { Tab } from 'ui-components/tabs/Tab';
import BodyText from '@/common/components/BodyText';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import Analytics from '@/core/analytics/Analytics';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { tabKeyboardProps } from '@/platform/controls/tabKeyboardProps';
import { updateTeamProfileSelected } from '@/teams/selection';
import { selectHasTeamProfile, selectIsTeamShown } from '@/teams/teamsSlice';

export const MODE_SELECTOR_HEIGHT = scaleModerate(52);

/** Switches the profile tab between the user's own profile and the team's, for users who have both. */
export const ProfileScreenModeSelector = () => {
  const dispatch = useAppDispatch();
  const isTeamShown = useAppSelector(selectIsTeamShown);
  const hasTeamProfile = useAppSelector(selectHasTeamProfile);

  const tabs = [
    { isTeam: false, name: translate('profileScreenModeSelector.Me'), event: 'Me Button Pressed' },
    { isTeam: true, name: translate('profileScreenModeSelector.Teams'), event: 'Teams Button Pressed' },
  ];
  const select = (isTeam: boolean, event: string) => {
    Analytics.trackEvent('ProfileScreen', event);
    dispatch(updateTeamProfileSelected(isTeam));
  };

  return (
    hasTeamProfile && (
      <View role="tablist" style={styles.row} {...tabKeyboardProps}>
        {tabs.map(({ isTeam, name, event }) => {
          const isSelected = isTeam === isTeamShown;
          return (
            <Tab key={event} isSelected={isSelected} onPress={() => select(isTeam, event)} style={styles.tab}>
              <BodyText style={[styles.name, isSelected && styles.selectedName]}>
                {name.toUpperCase()}
              </BodyText>
              <View style={[styles.bar, isSelected && styles.selectedBar]} />
            </Tab>
          );
        })}
      </View>
    )
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: scaleModerate(8),
    height: MODE_SELECTOR_HEIGHT,
    paddingHorizontal: scaleModerate(24),
    backgroundColor: appColors.GREYS_GREY_1,
  },
  tab: { flex: 1, justifyContent: 'center', alignItems: 'center', gap: scaleModerate(8) },
  name: { ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_4, color: appColors.GREYS_GREY_6 },
  selectedName: { color: appColors.PRIMARY_HALVORN_WHITE },
  bar: { alignSelf: 'stretch', height: 2, borderRadius: 2, backgroundColor: appColors.GREYS_GREY_4 },
  selectedBar: { backgroundColor: appColors.PRIMARY_HALVORN_ORANGE },
});
