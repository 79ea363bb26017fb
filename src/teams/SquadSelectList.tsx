import { FlatList, StyleSheet, View } from 'react-native';
import { scaleModerate, Touchable } from 'ui-components';
import { PERSONAL_SQUAD_ID } from '@/calendar/SessionTypes';
import BodyText from '@/common/components/BodyText';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { useAppSelector } from '@/core/store/hooks';
import ProfileImage from '@/profile/avatar/ProfileImage';
import { SelectionMark } from './components/SelectionMark';
import { TeamsLoad } from './components/TeamsLoad';
import { type SquadEntry, squadEntries } from './squadEntries';

interface SquadSelectListProps {
  /** Defaults to the squads of all the user's teams. */
  squads?: readonly SquadEntry[];
  selectedSquadId: number | undefined;
  onSquadSelected: (squad: SquadEntry) => void;
}

interface SquadRowProps {
  squad: SquadEntry;
  isSelected: boolean;
  onPress: () => void;
}

const SquadRow = ({ squad, isSelected, onPress }: SquadRowProps) => {
  const { squadId, squadName, teamName, badgeUrl } = squad;
  return (
    <Touchable onPress={onPress} accessibilityRole="radio" aria-checked={isSelected} style={styles.row}>
      <ProfileImage
        image={badgeUrl ? { uri: badgeUrl } : null}
        isSquadBadge={squadId !== PERSONAL_SQUAD_ID}
        imageSize={46}
      />
      <View style={styles.names}>
        <BodyText style={appTypography.MARK_PRO_DARK_THEME_BODY_BODY_2}>{squadName}</BodyText>
        {teamName !== undefined && (
          <BodyText style={appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1}>{teamName}</BodyText>
        )}
      </View>
      <SelectionMark isSelected={isSelected} />
    </Touchable>
  );
};

/** A list from which the user chooses a squad. */
export const SquadSelectList = ({ squads, selectedSquadId, onSquadSelected }: SquadSelectListProps) => {
  const { teams, areTeamsComplete } = useAppSelector((state) => state.teams);
  const shown = squads ?? squadEntries(teams).sort((a, b) => a.squadId - b.squadId);
  return (
    <FlatList
      data={shown}
      extraData={selectedSquadId}
      keyExtractor={({ squadId }) => String(squadId)}
      renderItem={({ item }) => (
        <SquadRow
          squad={item}
          isSelected={item.squadId === selectedSquadId}
          onPress={() => onSquadSelected(item)}
        />
      )}
      ListFooterComponent={areTeamsComplete ? null : <TeamsLoad />}
    />
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleModerate(16),
    marginHorizontal: scaleModerate(24),
    paddingVertical: scaleModerate(12),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: appColors.GREYS_GREY_3,
  },
  names: { flex: 1 },
});
