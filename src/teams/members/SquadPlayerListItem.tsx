import { StyleSheet, View } from 'react-native';
import { scaleModerate, Touchable } from 'ui-components';
import { MoreOptionsButton } from 'ui-components/buttons/MoreOptionsButton';
import { ensureOnline } from '@/common/alerts/ensureOnline';
import { showMoreOptions } from '@/common/alerts/showMoreOptions';
import Analytics from '@/core/analytics/Analytics';
import { getSubPositionName } from '@/core/reference/positions';
import { router } from '@/core/router/router';
import { useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import type { SquadPlayer } from '@/teams/Team';
import { selectActiveTeam } from '@/teams/teamsSlice';
import { PlayerRow } from './PlayerRow';
import { ageOf, playerLine } from './playerLine';
import type { SquadPlayerRef } from './SquadPlayerRef';

const openProfile = (player: SquadPlayerRef) => router.open('playerProfileScreen', { player });

const ownerOptions = (player: SquadPlayerRef) => [
  {
    text: translate('squadPlayerListItem.Move player to squad'),
    onPress: () => ensureOnline() && router.open('movePlayerToSquadScreen', { player }),
  },
  ...(player.canRemoveFromTeam
    ? [
        {
          text: translate('squadPlayerListItem.Remove player from team'),
          style: 'destructive' as const,
          onPress: () => ensureOnline() && router.open('removePlayerFromTeamScreen', { player }),
        },
      ]
    : []),
];

/** A player of the team, with what the user may do with them. */
export const SquadPlayerListItem = ({ player }: { player: SquadPlayer }) => {
  const { playerID, displayName, mediaUrl, subPositionID, isPrivate, userId } = player;
  const position = useAppSelector((state) => getSubPositionName(state.position.subPositions, subPositionID));
  const isMe = useAppSelector(({ userData }) => userData.playerId === playerID);
  const isDemo = useAppSelector(({ userData }) => userData.isDemo);
  const isOwner = useAppSelector((state) => selectActiveTeam(state)?.ownedByUser ?? false);
  // The server may leave out the user ids. The coach then sees the mark only in their own row, by `isMe && isOwner`.
  const isCoach = useAppSelector((state) => {
    const coachId = selectActiveTeam(state)?.userId;
    return coachId !== undefined && coachId === userId;
  });

  const canNotViewUser = isPrivate && !isMe && !isOwner;
  const shown: SquadPlayerRef = {
    playerId: playerID,
    playerName: displayName,
    avatarUrl: canNotViewUser ? undefined : mediaUrl,
    position,
    age: canNotViewUser ? undefined : ageOf(player),
    canRemoveFromTeam: isOwner && !isMe,
    canNotViewUser,
  };
  const privacyNote = translate(canNotViewUser ? 'squadPlayerListItem.Private User' : 'common.Private');

  const showOptions = () => {
    Analytics.trackEvent('SquadPlayerListItem', 'More Options Pressed');
    showMoreOptions([
      { text: translate('squadPlayerListItem.View profile'), onPress: () => openProfile(shown) },
      ...(isOwner && !isDemo ? ownerOptions(shown) : []),
    ]);
  };

  return (
    <View style={styles.row}>
      <Touchable style={styles.player} onPress={() => openProfile(shown)}>
        <PlayerRow
          pictureUrl={shown.avatarUrl}
          isCoach={isCoach || (isMe && isOwner)}
          name={displayName}
          details={playerLine(position, shown.age, isPrivate ? privacyNote : '')}
        />
      </Touchable>
      {(!isMe || isOwner) && (
        <MoreOptionsButton style={styles.more} onPress={showOptions} what={displayName} />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  player: { flex: 1 },
  more: { marginRight: scaleModerate(20) },
});
