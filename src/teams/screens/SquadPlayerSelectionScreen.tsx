import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { Icon, scaleModerate, Touchable } from 'ui-components';
import { MainButton } from '@/common/buttons/MainButton';
import BodyText from '@/common/components/BodyText';
import { shareText } from '@/common/sharing/shareText';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { router } from '@/core/router/router';
import { useUnsavedChanges } from '@/core/router/unsaved';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { ExistingTeam } from '@/teams/components/ExistingTeam';
import { TeamPage } from '@/teams/components/TeamPage';
import { TeamsLoad } from '@/teams/components/TeamsLoad';
import { inviteLinkOf, squadToJoin } from '@/teams/invitations/inviteLink';
import { trackSquadInviteChannel } from '@/teams/invitations/invitePlayers';
import { movePlayersToSquad } from '@/teams/members/moveMembers';
import { SquadPlayerSelectItem } from '@/teams/members/SquadPlayerSelectItem';
import { usePlayerSelection } from '@/teams/members/usePlayerSelection';
import { squadsOfPlayer, teamHasOneSquad, WHOLE_TEAM } from '@/teams/squadsOfTeam';
import type { Squad, SquadPlayer, Team } from '@/teams/Team';
import { useTeamChange } from '@/teams/useTeamChange';

interface SquadPlayerSelectionScreenProps {
  /** False after a squad was created, because the way back would lead to the form that created it. */
  allowBack?: boolean;
}

declare module '@/core/router/SceneProps' {
  interface SceneProps {
    squadPlayerSelectionScreen: SquadPlayerSelectionScreenProps | undefined;
  }
}

const InviteBlock = ({ onPress }: { onPress: () => void }) => (
  <View style={styles.invite}>
    <Touchable style={styles.inviteLink} onPress={onPress}>
      <Icon name="icon24PxPlus" size={scaleModerate(18)} color={appColors.PRIMARY_HALVORN_ORANGE} />
      <BodyText style={styles.inviteText}>
        {translate('squadPlayerSelectionScreen.Invite new teammates').toUpperCase()}
      </BodyText>
    </Touchable>
    <BodyText style={styles.note}>
      {translate(
        'squadPlayerSelectionScreen.Gather new teammates to join your squad via WhatsApp, SMS, Email or another channel',
      )}
    </BodyText>
  </View>
);

/** All players of the team, including those who are in no squad. */
const membersOf = ({ squads, inactivePlayers }: Team) => {
  const wholeTeam = squads.find(({ squadId }) => squadId === WHOLE_TEAM);
  return {
    members: [...(wholeTeam?.players ?? []), ...inactivePlayers].filter(({ hideUser }) => !hideUser),
    hasGaps: wholeTeam?.hasGaps ?? true,
  };
};

/** The names of a player's squads. Undefined when the team has only one squad, as its name is never shown. */
const squadNamesOf = (team: Team, { playerID }: SquadPlayer) =>
  teamHasOneSquad(team)
    ? undefined
    : squadsOfPlayer(team, playerID)
        .map(({ squadName }) => squadName)
        .join(', ');

interface PlayerSelectionProps {
  team: Team;
  squadId: number;
  allowBack: boolean;
}

/** "Done" moves the selected players to the squad. New players join it by a link instead. */
const PlayerSelection = ({ team, squadId, allowBack }: PlayerSelectionProps) => {
  const dispatch = useAppDispatch();
  const ownPlayerId = useAppSelector(({ userData }) => userData.playerId);
  const { selected, toggle } = usePlayerSelection();
  useUnsavedChanges(() => selected.length > 0);
  const { members, hasGaps } = membersOf(team);
  const { isSaving, save } = useTeamChange();
  // A new squad is missing if the teams could not be loaded after it was created.
  const squadOfLink = squadToJoin(team, squadId);

  const shareLink = (squad: Squad) => {
    const words = translate('common.Hey, I’m using Halvorn One Click the link to join my team');
    shareText(
      translate('common.Invite via'),
      `${words} ${inviteLinkOf(squad)}`,
      translate('squadPlayerSelectionScreen.Join my SQUAD on RUNVIK Trevani!'),
      (app) => dispatch(trackSquadInviteChannel(squad.inviteToken ?? '', app)),
    );
  };

  const finish = async () => {
    if (
      selected.length === 0 ||
      (await save(movePlayersToSquad(team.runvikTeamId, squadId, selected), { squadId }))
    ) {
      router.popTo('profileScreen');
    }
  };

  return (
    <TeamPage
      scene="squadPlayerSelectionScreen"
      title={translate('common.Add players')}
      isSaving={isSaving}
      isBackHidden={!allowBack}
    >
      {(members.length > 0 || hasGaps) && (
        <FlatList
          data={members}
          extraData={[selected, isSaving]}
          keyExtractor={({ playerID }) => String(playerID)}
          contentContainerStyle={styles.list}
          renderItem={({ item }) => (
            <SquadPlayerSelectItem
              player={item}
              squadName={squadNamesOf(team, item)}
              selected={selected.includes(item.playerID)}
              onSelectChanged={toggle}
              disableSelection={isSaving}
              showCoachIcon={item.playerID === ownPlayerId}
            />
          )}
          ListFooterComponent={hasGaps && squadOfLink ? <TeamsLoad hasGaps /> : null}
        />
      )}
      {squadOfLink ? <InviteBlock onPress={() => shareLink(squadOfLink)} /> : <TeamsLoad hasGaps={hasGaps} />}
      <View style={styles.footer}>
        <MainButton primary disabled={isSaving} onPress={finish}>
          {translate('common.Done')}
        </MainButton>
      </View>
    </TeamPage>
  );
};

/** Lets the user add players of the team to the shown squad, and invite new players. */
export const SquadPlayerSelectionScreen = ({ allowBack = false }: SquadPlayerSelectionScreenProps) => {
  const shownSquadId = useAppSelector(({ teams }) => teams.selectedSquadId);
  // Keeps the squad for which the screen was opened. Teams that are loaded later may select another squad.
  const [squadId] = useState(shownSquadId ?? WHOLE_TEAM);
  return (
    <ExistingTeam
      scene="squadPlayerSelectionScreen"
      title={translate('common.Add players')}
      squadId={squadId}
    >
      {(team) => <PlayerSelection team={team} squadId={squadId} allowBack={allowBack} />}
    </ExistingTeam>
  );
};

const styles = StyleSheet.create({
  list: { paddingVertical: scaleModerate(8) },
  invite: {
    // Centres the invitation when no players are listed above it.
    marginVertical: 'auto',
    alignItems: 'center',
    paddingHorizontal: scaleModerate(24),
    paddingTop: scaleModerate(8),
    paddingBottom: scaleModerate(20),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: appColors.GREYS_GREY_3,
  },
  inviteLink: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleModerate(4),
    minHeight: scaleModerate(44),
  },
  inviteText: {
    ...appTypography.MARK_PRO_DARK_THEME_BUTTON_BUTTON_2,
    color: appColors.PRIMARY_HALVORN_ORANGE,
  },
  note: { ...appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1, textAlign: 'center' },
  footer: { paddingHorizontal: scaleModerate(24), paddingVertical: scaleModerate(12) },
});
