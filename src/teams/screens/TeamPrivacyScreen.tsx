import { StyleSheet } from 'react-native';
import { scaleModerate } from 'ui-components';
import { PageScroll } from '@/common/screens/PageScroll';
import { translate } from '@/i18n/translate';
import { ExistingTeam } from '@/teams/components/ExistingTeam';
import { TeamPage } from '@/teams/components/TeamPage';
import { SettingsSquadPrivacyComponent } from '@/teams/privacy/SettingsSquadPrivacyComponent';

export const TeamPrivacyScreen = () => {
  const page = {
    scene: 'teamPrivacyScreen',
    title: translate('teamPrivacyScreen.Privacy settings'),
  } as const;
  return (
    <ExistingTeam {...page}>
      {() => (
        <TeamPage {...page}>
          <PageScroll contentContainerStyle={styles.content}>
            <SettingsSquadPrivacyComponent shouldHideIfNotSelected />
          </PageScroll>
        </TeamPage>
      )}
    </ExistingTeam>
  );
};

const styles = StyleSheet.create({ content: { padding: scaleModerate(24) } });
