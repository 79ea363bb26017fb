import { StyleSheet } from 'react-native';
import { scaleModerate } from 'ui-components';
import BodyText from '@/common/components/BodyText';
import appTypography from '@/common/styles/appTypography';
import { translate } from '@/i18n/translate';
import { TeamPage } from '@/teams/components/TeamPage';
import { SquadSelectList } from '@/teams/SquadSelectList';
import type { TeamTrendSquadSelectProps } from '@/teams/trends/teamTrendScene';

/** Lets the user choose the squad whose trend the home screen shows. */
export const TeamTrendSquadSelectScreen = (selection: TeamTrendSquadSelectProps) => (
  <TeamPage scene="teamTrendSquadSelectScreen" title={translate('common.Select Squad')}>
    <BodyText style={styles.prompt} numberOfLines={2}>
      {translate("common.Select the squad you'd like to see")}
    </BodyText>
    <SquadSelectList {...selection} />
  </TeamPage>
);

const styles = StyleSheet.create({
  prompt: {
    ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_3,
    textAlign: 'center',
    paddingHorizontal: scaleModerate(24),
    paddingBottom: scaleModerate(16),
  },
});
