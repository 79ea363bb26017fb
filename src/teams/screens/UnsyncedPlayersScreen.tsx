import { FlatList, StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import { showAlert } from '@/common/alerts/alertUtil';
import { MainButton } from '@/common/buttons/MainButton';
import BodyText from '@/common/components/BodyText';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { router } from '@/core/router/router';
import { useAppSelector } from '@/core/store/hooks';
import { selectUserName } from '@/core/user/userDataSlice';
import { translate } from '@/i18n/translate';
import { TeamPage } from '@/teams/components/TeamPage';
import { TeamsLoad } from '@/teams/components/TeamsLoad';
import { SquadPlayerSelectItem } from '@/teams/members/SquadPlayerSelectItem';
import { usePlayerSelection } from '@/teams/members/usePlayerSelection';
import { sendSyncReminder } from '@/teams/sessions/sendSyncReminder';
import type { UnsyncedPlayer } from '@/teams/sessions/squadSessionScenes';
import { getTeamBySquadId } from '@/teams/squadsOfTeam';
import type { SquadPlayer } from '@/teams/Team';
import { useTeamChange } from '@/teams/useTeamChange';

interface UnsyncedPlayersScreenProps {
  squadId: number;
  unsyncedPlayerDetails: readonly UnsyncedPlayer[];
}

const Separator = () => <View style={styles.separator} />;

/** Lets a coach remind the players who have not synced. */
export const UnsyncedPlayersScreen = ({ squadId, unsyncedPlayerDetails }: UnsyncedPlayersScreenProps) => {
  const squad = useAppSelector(({ teams }) =>
    getTeamBySquadId(teams.teams, squadId)?.squads.find((candidate) => candidate.squadId === squadId),
  );
  const ownName = useAppSelector(selectUserName);
  const { selected, toggle } = usePlayerSelection();
  const { isSaving, save } = useTeamChange();

  const players = (squad?.players ?? []).filter(({ playerID }) =>
    unsyncedPlayerDetails.some((unsynced) => unsynced.playerID === playerID),
  );
  const chosen = players.filter(({ playerID }) => selected.includes(playerID));

  /** Undefined if the server has sent no user id for the player. */
  const userIdOf = ({ playerID, userId }: SquadPlayer) =>
    userId ?? unsyncedPlayerDetails.find((player) => player.playerID === playerID)?.userID;

  const remind = async () => {
    const unreachable = chosen.filter((player) => userIdOf(player) === undefined);
    if (unreachable.length > 0) {
      showAlert(
        translate('error.Error'),
        translate('unsyncedPlayersScreen.These players cannot be reminded', [
          unreachable.map(({ displayName }) => displayName).join(', '),
        ]),
      );
      return;
    }
    const userIds = chosen.map(userIdOf).filter((userId) => userId !== undefined);
    const failure = translate(
      'unsyncedPlayersScreen.We got no confirmation that the reminder was sent Please try again',
    );
    if (await save(sendSyncReminder(squadId, userIds, ownName), { squadId, needsGoneAlert: true, failure })) {
      router.pop();
      showAlert('', translate('squadSessionDetailsActions.Sync reminder sent successfully'));
    }
  };

  return (
    <TeamPage
      scene="unsyncedPlayers"
      title={translate('unsyncedPlayersScreen.unsynced players')}
      isSaving={isSaving}
    >
      <BodyText style={styles.heading}>
        {translate('unsyncedPlayersScreen.Remind players to sync their sessions')}
      </BodyText>
      <FlatList
        style={styles.list}
        data={players}
        extraData={[selected, isSaving]}
        ItemSeparatorComponent={Separator}
        keyExtractor={({ playerID }) => String(playerID)}
        renderItem={({ item }) => (
          <SquadPlayerSelectItem
            player={item}
            selected={selected.includes(item.playerID)}
            onSelectChanged={toggle}
            disableSelection={isSaving}
          />
        )}
        ListFooterComponent={squad && !squad.hasGaps ? null : <TeamsLoad hasGaps={squad?.hasGaps} />}
      />
      <View style={styles.footer}>
        <MainButton primary disabled={isSaving || chosen.length === 0} onPress={remind}>
          {translate('unsyncedPlayersScreen.Send sync reminders')}
        </MainButton>
      </View>
    </TeamPage>
  );
};

const styles = StyleSheet.create({
  heading: {
    ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_3,
    textAlign: 'center',
    paddingHorizontal: scaleModerate(24),
    paddingBottom: scaleModerate(20),
  },
  list: {
    borderTopWidth: StyleSheet.hairlineWidth,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: appColors.GREYS_GREY_3,
  },
  separator: {
    height: StyleSheet.hairlineWidth,
    marginHorizontal: scaleModerate(24),
    backgroundColor: appColors.GREYS_GREY_3,
  },
  footer: { paddingHorizontal: scaleModerate(24), paddingVertical: scaleModerate(12) },
});
