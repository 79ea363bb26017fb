import { Touchable } from 'ui-components';
import { getSubPositionName } from '@/core/reference/positions';
import { useAppSelector } from '@/core/store/hooks';
import { SelectionMark } from '@/teams/components/SelectionMark';
import type { SquadPlayer } from '@/teams/Team';
import { PlayerRow } from './PlayerRow';
import { ageOf, playerLine } from './playerLine';

interface SquadPlayerSelectItemProps {
  player: SquadPlayer;
  /** The player's current squad. */
  squadName?: string;
  selected: boolean;
  onSelectChanged: (playerId: number) => void;
  disableSelection?: boolean;
  showCoachIcon?: boolean;
}

/** A player in a list from which several can be selected. */
export const SquadPlayerSelectItem = ({
  player,
  squadName,
  selected,
  onSelectChanged,
  disableSelection = false,
  showCoachIcon = false,
}: SquadPlayerSelectItemProps) => {
  const position = useAppSelector((state) =>
    getSubPositionName(state.position.subPositions, player.subPositionID),
  );
  return (
    <Touchable
      onPress={() => onSelectChanged(player.playerID)}
      disabled={disableSelection}
      accessibilityRole="checkbox"
      aria-checked={selected}
    >
      <PlayerRow
        pictureUrl={player.mediaUrl}
        isCoach={showCoachIcon}
        name={player.displayName}
        details={[squadName, playerLine(position, ageOf(player))].filter(Boolean).join(' - ')}
      >
        <SelectionMark isSelected={selected} />
      </PlayerRow>
    </Touchable>
  );
};
