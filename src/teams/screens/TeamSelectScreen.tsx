import { FlatList, StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import { MainButton } from '@/common/buttons/MainButton';
import Analytics from '@/core/analytics/Analytics';
import { router } from '@/core/router/router';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { selectIsManaged } from '@/core/user/userDataSlice';
import { translate } from '@/i18n/translate';
import { ChoiceRow } from '@/teams/components/ChoiceRow';
import { PictureHeading } from '@/teams/components/PictureHeading';
import { TeamPage } from '@/teams/components/TeamPage';
import { TeamsLoad } from '@/teams/components/TeamsLoad';
import { updateActiveSquad } from '@/teams/selection';
import { getPlayerOwnedTeam, playsElsewhere, squadSeenBy, WHOLE_TEAM } from '@/teams/squadsOfTeam';
import type { Team } from '@/teams/Team';
import { selectActiveTeam } from '@/teams/teamsSlice';

const createTeam = () => {
  Analytics.trackEvent('TeamSelectScreen', 'Create Team pressed');
  router.open('createTeamScreen');
};

/** Lets the user choose which of their teams to show. */
export const TeamSelectScreen = () => {
  const dispatch = useAppDispatch();
  const { teams, areTeamsComplete, selectedSquadId } = useAppSelector((state) => state.teams);
  const active = useAppSelector(selectActiveTeam);
  const isManaged = useAppSelector(selectIsManaged);
  const playerId = useAppSelector(({ userData }) => userData.playerId);

  const select = (team: Team) => {
    // A tap on the shown team only leads players who look at another squad back to their own.
    if (team !== active || playsElsewhere(playerId, team, selectedSquadId)) {
      Analytics.trackEvent('TeamSelectScreen', 'Selected team changed');
      dispatch(updateActiveSquad(team.runvikTeamId, squadSeenBy(playerId, team)?.squadId ?? WHOLE_TEAM));
    }
    router.pop();
  };

  return (
    <TeamPage scene="teamSelectScreen" title={translate('teamSelectScreen.Select team')}>
      <PictureHeading
        pictureUrl={active?.badgeUrl}
        name={active?.teamName}
        text={translate("teamSelectScreen.Select the team you'd like to see")}
      />
      <FlatList
        data={[...(active ? [active] : []), ...teams.filter((team) => team !== active)]}
        keyExtractor={({ runvikTeamId }) => String(runvikTeamId)}
        renderItem={({ item }) => (
          <ChoiceRow name={item.teamName} isSelected={item === active} onPress={() => select(item)} />
        )}
        ListFooterComponent={areTeamsComplete ? null : <TeamsLoad />}
      />
      {areTeamsComplete && !isManaged && !getPlayerOwnedTeam(teams) && (
        <View style={styles.footer}>
          <MainButton primary onPress={createTeam}>
            {translate('teamSelectScreen.Create new team')}
          </MainButton>
        </View>
      )}
    </TeamPage>
  );
};

const styles = StyleSheet.create({ footer: { padding: scaleModerate(24) } });
