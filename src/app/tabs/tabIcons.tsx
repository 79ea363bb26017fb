import { Icon, scaleModerate } from 'ui-components';
import { useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { selectIsTeamShown } from '@/teams/teamsSlice';
import { TAB_ICON_SIZE, TabIcon } from './TabIcon';
import { TrackerTabIcon } from './TrackerTabIcon';

interface TabIconProps {
  focused: boolean;
}

const HomeIcon = ({ focused }: TabIconProps) => (
  <TabIcon focused={focused} icon="home" label={translate('homeScreen.Home')} testID="homeTab" />
);

const CalendarIcon = ({ focused }: TabIconProps) => (
  <TabIcon focused={focused} icon="calendar" label={translate('common.Sessions')} testID="calendarTab" />
);

const ContentHubIcon = ({ focused }: TabIconProps) => (
  <TabIcon focused={focused} icon="contentHub" label={translate('common.Academy')} testID="contentHubTab" />
);

const TrackerIcon = ({ focused }: TabIconProps) => (
  <TabIcon focused={focused} label={translate('common.Devices')} testID="trackerTab">
    <TrackerTabIcon focused={focused} />
  </TabIcon>
);

/** The profile tab's icon stands for the player or for their squads, whichever the tab showed last. */
const ProfileIcon = ({ focused }: TabIconProps) => {
  const showsSquads = useAppSelector(selectIsTeamShown);
  const icon = showsSquads ? (focused ? 'activeSquads' : 'squads') : focused ? 'activeProfile' : 'profile';
  return (
    <TabIcon
      focused={focused}
      label={showsSquads ? translate('profileScreen.Squads') : translate('profileScreen.Profile')}
      testID="profileScreenTab"
    >
      <Icon name={icon} size={TAB_ICON_SIZE} style={{ margin: scaleModerate(5) }} />
    </TabIcon>
  );
};

const SessionIcon = ({ focused }: TabIconProps) => (
  <TabIcon focused={focused} icon="stopwatch" label="Session" testID="sessionTab" />
);

const LiveMetricIcon = ({ focused }: TabIconProps) => (
  <TabIcon focused={focused} icon="bar-chart" label="Data" testID="dataTab" />
);

const SettingsCogIcon = ({ focused }: TabIconProps) => (
  <TabIcon focused={focused} icon="settings-cog" label="Settings" testID="liveSettingsTab" />
);

/** Each tab's icon and name, by the key of its stack. */
export const tabIcons = {
  home: HomeIcon,
  sessions: CalendarIcon,
  profile: ProfileIcon,
  tracker: TrackerIcon,
  contentHub: ContentHubIcon,
  live_session: SessionIcon,
  live_data: LiveMetricIcon,
  live_devices: TrackerIcon,
  live_settings: SettingsCogIcon,
} as const;

export type TabKey = keyof typeof tabIcons;
