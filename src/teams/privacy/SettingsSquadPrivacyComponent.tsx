import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import BodyText from '@/common/components/BodyText';
import SettingsToggleItem from '@/common/settingsList/SettingsToggleItem';
import { useSavedSwitch } from '@/common/settingsList/useSavedSwitch';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import Analytics, { AnalyticsEvent } from '@/core/analytics/Analytics';
import { AnalyticsEventNames } from '@/core/analytics/AnalyticsEventNames';
import type { AppThunk } from '@/core/store/AppThunk';
import { useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { TeamsLoad } from '@/teams/components/TeamsLoad';
import { getPlayerOwnedTeam } from '@/teams/squadsOfTeam';
import { setTeamPrivacy, setUserPrivacy } from './savePrivacy';

interface PrivacySwitchProps {
  text: string;
  additionalText: string;
  isPrivate: boolean;
  save: (isPrivate: boolean) => AppThunk<Promise<boolean>>;
  track: (privacyOption: 'public' | 'private') => void;
}

/** The switch is on when others can see the figures. */
const PrivacySwitch = ({ text, additionalText, isPrivate, save, track }: PrivacySwitchProps) => {
  const [isPublic, change] = useSavedSwitch(!isPrivate, (shouldBePublic) => save(!shouldBePublic));
  return (
    <SettingsToggleItem
      text={text}
      additionalText={additionalText}
      value={isPublic}
      onValueChange={(shouldBePublic) => {
        track(shouldBePublic ? 'public' : 'private');
        change(shouldBePublic);
      }}
    />
  );
};

interface SettingsSquadPrivacyComponentProps {
  /** Hides the switch for the team that the user owns while another team is selected. */
  shouldHideIfNotSelected?: boolean;
}

/** Lets the user hide their own figures from teammates, and a team's owner hide those of its players. */
export const SettingsSquadPrivacyComponent = ({
  shouldHideIfNotSelected = false,
}: SettingsSquadPrivacyComponentProps) => {
  const isPrivate = useAppSelector(({ userData }) => userData.isRunvikTeamPrivate);
  const { teams, areTeamsComplete, selectedTeamId } = useAppSelector((state) => state.teams);
  const ownedTeam = getPlayerOwnedTeam(teams);
  const isOwnedTeamShown =
    ownedTeam !== undefined && (!shouldHideIfNotSelected || ownedTeam.runvikTeamId === selectedTeamId);
  if (teams.length === 0) {
    return <TeamsLoad />;
  }
  return (
    <View style={styles.section}>
      <BodyText style={styles.title} isHeading>
        {translate('settingsSquadPrivacyComponent.Squad Privacy').toUpperCase()}
      </BodyText>
      <PrivacySwitch
        text={translate('settingsSquadPrivacyComponent.Player Settings')}
        // The two explanations have each other's keys: this is the text for players.
        additionalText={translate('settingsSquadPrivacyComponent.coach-settings-additional-text')}
        isPrivate={isPrivate}
        save={setUserPrivacy}
        track={(privacyOption) =>
          Analytics.trackEvent(
            'SettingsScreen',
            `Player toggled user privacy to ${privacyOption}`,
            new AnalyticsEvent(AnalyticsEventNames.privacyUserToggle, { privacyOption }),
          )
        }
      />
      {isOwnedTeamShown && (
        <PrivacySwitch
          text={`${translate('settingsSquadPrivacyComponent.Coach Settings')} - ${ownedTeam.teamName}`}
          additionalText={translate('settingsSquadPrivacyComponent.player-settings-additional-text')}
          isPrivate={ownedTeam.isPrivate}
          save={(isTeamPrivate) => setTeamPrivacy(ownedTeam.runvikTeamId, isTeamPrivate)}
          track={(privacyOption) =>
            Analytics.trackEvent(
              'SettingsScreen',
              `Coach toggled team to ${privacyOption}`,
              new AnalyticsEvent(AnalyticsEventNames.privacyTeamToggle, { privacyOption }),
            )
          }
        />
      )}
      {!areTeamsComplete && !ownedTeam && <TeamsLoad />}
      <View style={styles.divider} />
    </View>
  );
};

const styles = StyleSheet.create({
  section: { gap: scaleModerate(15) },
  title: { ...appTypography.MARK_PRO_DARK_THEME_LABEL_LABEL_1, color: appColors.GREYS_GREY_5 },
  divider: {
    height: StyleSheet.hairlineWidth,
    marginBottom: scaleModerate(15),
    backgroundColor: appColors.GREYS_GREY_4,
  },
});
