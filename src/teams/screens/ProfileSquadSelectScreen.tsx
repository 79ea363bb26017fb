import { FlatList, StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import { MainButton } from '@/common/buttons/MainButton';
import Analytics from '@/core/analytics/Analytics';
import { router } from '@/core/router/router';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { ChoiceRow } from '@/teams/components/ChoiceRow';
import { ExistingTeam } from '@/teams/components/ExistingTeam';
import { PictureHeading } from '@/teams/components/PictureHeading';
import { TeamPage } from '@/teams/components/TeamPage';
import { TeamsLoad } from '@/teams/components/TeamsLoad';
import { updateActiveSquad } from '@/teams/selection';
import { openCreateSquad } from '@/teams/squads/openCreateSquad';
import { squadNameOf, teamHasOneSquad, WHOLE_TEAM } from '@/teams/squadsOfTeam';
import type { Team } from '@/teams/Team';

/** The owner of a team with only one squad can choose only the whole team. */
const shownSquads = (team: Team) =>
  team.ownedByUser && teamHasOneSquad(team)
    ? team.squads.filter(({ squadId }) => squadId === WHOLE_TEAM)
    : [...team.squads].sort((a, b) => a.squadId - b.squadId);

/** Lets the user choose which squad of the team to show. The team's owner can also create squads here. */
export const ProfileSquadSelectScreen = () => {
  const dispatch = useAppDispatch();
  const selectedSquadId = useAppSelector(({ teams }) => teams.selectedSquadId);
  const isDemo = useAppSelector(({ userData }) => userData.isDemo);

  const select = (runvikTeamId: number, squadId: number) => {
    Analytics.trackEvent('ProfileSquadSelectScreen', 'Selected squad changed');
    dispatch(updateActiveSquad(runvikTeamId, squadId));
    router.pop();
  };

  const page = { scene: 'profileSquadSelectScreen', title: translate('common.Select Squad') } as const;
  return (
    <ExistingTeam {...page}>
      {(team) => (
        <TeamPage {...page}>
          <PictureHeading
            pictureUrl={team.badgeUrl}
            name={team.teamName}
            text={translate("common.Select the squad you'd like to see")}
          />
          <FlatList
            data={shownSquads(team)}
            extraData={selectedSquadId}
            keyExtractor={({ squadId }) => String(squadId)}
            renderItem={({ item }) => (
              <ChoiceRow
                name={squadNameOf(team, item)}
                isSelected={item.squadId === selectedSquadId || teamHasOneSquad(team)}
                onPress={() => select(team.runvikTeamId, item.squadId)}
              />
            )}
            ListFooterComponent={team.hasGaps ? <TeamsLoad hasGaps /> : null}
          />
          {team.ownedByUser && !isDemo && (
            <View style={styles.footer}>
              <MainButton
                primary
                onPress={() => openCreateSquad('ProfileSquadSelectScreen', team.runvikTeamId)}
              >
                {translate('common.Create new squad')}
              </MainButton>
            </View>
          )}
        </TeamPage>
      )}
    </ExistingTeam>
  );
};

const styles = StyleSheet.create({ footer: { padding: scaleModerate(24) } });
