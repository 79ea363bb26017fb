import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import { ensureOnline } from '@/common/alerts/ensureOnline';
import { MainButton } from '@/common/buttons/MainButton';
import BodyText from '@/common/components/BodyText';
import appTypography from '@/common/styles/appTypography';
import Analytics from '@/core/analytics/Analytics';
import { router } from '@/core/router/router';
import { useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { ChoiceRow } from '@/teams/components/ChoiceRow';
import { ExistingTeam } from '@/teams/components/ExistingTeam';
import { PictureHeading } from '@/teams/components/PictureHeading';
import { TeamPage } from '@/teams/components/TeamPage';
import { movePlayerToSquad } from '@/teams/members/moveMembers';
import type { SquadPlayerRef } from '@/teams/members/SquadPlayerRef';
import { openCreateSquad } from '@/teams/squads/openCreateSquad';
import { realSquadsOf, squadNameOf, squadsOfPlayer } from '@/teams/squadsOfTeam';
import type { Team } from '@/teams/Team';
import { useTeamChange } from '@/teams/useTeamChange';

const SCREEN = 'MovePlayerToSquadScreen';

declare module '@/core/router/SceneProps' {
  interface SceneProps {
    movePlayerToSquadScreen: { player: SquadPlayerRef };
  }
}

interface MovePlayerProps {
  player: SquadPlayerRef;
  team: Team;
}

const MovePlayer = ({ player: { playerId, playerName, avatarUrl }, team }: MovePlayerProps) => {
  const { isSaving, save } = useTeamChange();
  const selectedSquadId = useAppSelector(({ teams }) => teams.selectedSquadId);
  // Keeps the squads that the player had when the screen opened, because the move changes them.
  const [squadsBefore] = useState(() => squadsOfPlayer(team, playerId));
  const otherSquads = realSquadsOf(team).filter(
    (squad) => !squadsBefore.some(({ squadId }) => squadId === squad.squadId),
  );

  const move = async (squadId: number) => {
    if (!ensureOnline()) {
      return;
    }
    Analytics.trackEvent(SCREEN, 'Player moved to new squad');
    if (
      await save(movePlayerToSquad(team.runvikTeamId, squadId, playerId), { squadId, needsGoneAlert: true })
    ) {
      router.popTo('profileScreen');
    }
  };

  return (
    <TeamPage
      scene="movePlayerToSquadScreen"
      title={translate('movePlayerToSquadScreen.Move player')}
      isSaving={isSaving}
    >
      <PictureHeading
        pictureUrl={avatarUrl}
        isPlayer
        name={playerName}
        text={translate(
          otherSquads.length > 0
            ? 'movePlayerToSquadScreen.Which squad would you like to move this player to?'
            : 'movePlayerToSquadScreen.You must create a new squad to move this player',
        )}
      />
      <FlatList
        data={otherSquads}
        extraData={isSaving}
        keyExtractor={({ squadId }) => String(squadId)}
        renderItem={({ item }) => (
          <ChoiceRow
            name={squadNameOf(team, item)}
            // Marks the squad that the profile tab shows. The player is in none of these.
            isSelected={item.squadId === selectedSquadId}
            isDisabled={isSaving}
            onPress={() => move(item.squadId)}
          />
        )}
      />
      <View style={styles.footer}>
        <BodyText style={styles.question}>
          {translate('movePlayerToSquadScreen.Looking to move player to a new squad?')}
        </BodyText>
        <MainButton primary disabled={isSaving} onPress={() => openCreateSquad(SCREEN, team.runvikTeamId)}>
          {translate('common.Create new squad')}
        </MainButton>
      </View>
    </TeamPage>
  );
};

/** Lets the user move a player to another squad of the team. */
export const MovePlayerToSquadScreen = ({ player }: { player: SquadPlayerRef }) => (
  <ExistingTeam scene="movePlayerToSquadScreen" title={translate('movePlayerToSquadScreen.Move player')}>
    {(team) => <MovePlayer player={player} team={team} />}
  </ExistingTeam>
);

const styles = StyleSheet.create({
  footer: { padding: scaleModerate(24), gap: scaleModerate(12) },
  question: { ...appTypography.MARK_PRO_DARK_THEME_BODY_BODY_1, textAlign: 'center' },
});
