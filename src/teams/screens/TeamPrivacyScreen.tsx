import { ScrollView, StyleSheet } from 'react-native';
import { scaleModerate } from 'ui-components';
import { translate } from '@/i18n/translate';
import { TeamPage } from '@/teams/components/TeamPage';
import { SettingsSquadPrivacyComponent } from '@/teams/privacy/SettingsSquadPrivacyComponent';

export const TeamPrivacyScreen = () => (
  <TeamPage scene="teamPrivacyScreen" title={translate('teamPrivacyScreen.Privacy settings')}>
    <ScrollView contentContainerStyle={styles.content}>
      <SettingsSquadPrivacyComponent shouldHideIfNotSelected />
    </ScrollView>
  </TeamPage>
);

const styles = StyleSheet.create({ content: { padding: scaleModerate(24) } });
