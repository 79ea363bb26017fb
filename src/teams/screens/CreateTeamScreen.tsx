import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import BodyText from '@/common/components/BodyText';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import Analytics from '@/core/analytics/Analytics';
import { router } from '@/core/router/router';
import { useUnsavedChanges } from '@/core/router/unsaved';
import { translate } from '@/i18n/translate';
import ProfileImage from '@/profile/avatar/ProfileImage';
import { NamePage } from '@/teams/components/NamePage';
import { teamNameRules } from '@/teams/nameRules';
import { createTeam } from '@/teams/team/saveTeam';
import { useTeamChange } from '@/teams/useTeamChange';

interface CreateTeamScreenProps {
  /** True during the registration. Despite the name, no button to skip the screen depends on it. */
  showSkip?: boolean;
}

declare module '@/core/router/SceneProps' {
  interface SceneProps {
    createTeamScreen: CreateTeamScreenProps | undefined;
    registerCreateTeamScreen: CreateTeamScreenProps | undefined;
  }
}

/** Lets the user create a team with a name and a badge. The form keeps the typed name until the team exists. */
export const CreateTeamScreen = ({ showSkip: isRegistering = false }: CreateTeamScreenProps) => {
  const { isSaving, save } = useTeamChange();
  const [badge, setBadge] = useState<string | null>(null);
  useUnsavedChanges(() => badge !== null);

  const create = async (name: string) => {
    if (await save(createTeam(name, badge))) {
      Analytics.trackEvent('CreateTeamScreen', 'New Team Created');
      router.replace(isRegistering ? 'registerCreateTeamSuccessScreen' : 'createTeamSuccessScreen');
    }
  };

  return (
    <NamePage
      scene={isRegistering ? 'registerCreateTeamScreen' : 'createTeamScreen'}
      title={translate('createTeamInvitePlayersScreen.Team setup')}
      formName="createTeamForm"
      rules={teamNameRules}
      label={translate('common.What is your team name?')}
      placeholder={translate('common.What is your team name?')}
      isSaving={isSaving}
      onSubmit={create}
      picture={
        <View style={styles.badge}>
          <ProfileImage
            image={badge ? { uri: badge } : null}
            isSquadBadge
            allowEdit
            showPlus
            backgroundColor={appColors.PRIMARY_HALVORN_WHITE}
            onImageChanged={setBadge}
          />
          <BodyText style={styles.caption}>
            {translate('createTeamScreen.Upload team logo (optional)').toUpperCase()}
          </BodyText>
        </View>
      }
    />
  );
};

const styles = StyleSheet.create({
  badge: { alignItems: 'center', gap: scaleModerate(12) },
  caption: { ...appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1, textAlign: 'center' },
});
