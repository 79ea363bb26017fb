import { StyleSheet } from 'react-native';
import type { DaySessionCard } from '@/calendar/DayCards';
import BodyText from '@/common/components/BodyText';
import { useLoad } from '@/common/loading/useLoad';
import { getGameFormatName } from '@/core/reference/gameFormats';
import { getSubPositionsForSport } from '@/core/reference/loadReferenceLists';
import { selectSubPositionsOf } from '@/core/reference/positionSlice';
import { getSubPositionName } from '@/core/reference/positions';
import { isSoccerFromSportId, SportIds } from '@/core/reference/sports';
import { useAppSelector } from '@/core/store/hooks';
import { isStrvSubAccount } from '@/core/userTypes';
import { translate } from '@/i18n/translate';
import { getGameFormats } from '@/sessions/setup/loadSetup';

/** The name of the player's position; undefined if the session's sport has no such position. */
const usePosition = (sportId: number, subPositionId: number | undefined) => {
  useLoad(getSubPositionsForSport, sportId);
  const ofSport = useAppSelector(selectSubPositionsOf(sportId));
  const all = useAppSelector(({ position }) => position.subPositions);
  return getSubPositionName(ofSport ?? all, subPositionId);
};

const PositionText = ({ children }: { children: string }) =>
  children !== '' && (
    <BodyText style={styles.position} numberOfLines={2}>
      {children}
    </BodyText>
  );

/** The player's position, with the match's format, such as 7-a-side. Only soccer has several formats. */
const SoccerPosition = ({ position, gameFormatId }: { position?: string; gameFormatId?: number }) => {
  useLoad(getGameFormats);
  const format = useAppSelector(({ sessionSetup }) =>
    getGameFormatName(sessionSetup.gameFormats, gameFormatId),
  );
  return <PositionText>{[position, format].filter(Boolean).join(' ')}</PositionText>;
};

/** The player's position in a match and, in soccer, the match's format. Draws nothing if neither is known. */
export const MatchPosition = ({ session }: { session: DaySessionCard }) => {
  const ownSportId = useAppSelector(({ profile }) => profile.profileData?.sportID);
  const userType = useAppSelector(({ userData }) => userData.userType);
  const sportId = session.sportID ?? ownSportId ?? SportIds.soccer;
  const position = usePosition(sportId, session.subPositionId);
  if (isSoccerFromSportId(sportId) && !isStrvSubAccount(userType)) {
    return <SoccerPosition position={position} gameFormatId={session.gameFormatId} />;
  }
  return (
    <PositionText>{position ? translate('completedSessionCard.{{0}} Game', [position]) : ''}</PositionText>
  );
};

const styles = StyleSheet.create({ position: { flexShrink: 1, textAlign: 'center' } });
