import { useLoad } from '@/common/loading/useLoad';
import { getSubPositionsForSport } from '@/core/reference/loadReferenceLists';
import { selectSubPositionsOf } from '@/core/reference/positionSlice';
import { getSubPositionName } from '@/core/reference/positions';
import { SportIds } from '@/core/reference/sports';
import { useAppSelector } from '@/core/store/hooks';

/**
 * The name of the player's position, found by its id. The profile's own `position` still names the old one after a
 * change of sport, and for a while after a change of position.
 */
export const useOwnPosition = () => {
  const profile = useAppSelector(({ profile: { profileData } }) => profileData);
  const sportId = profile?.sportID ?? SportIds.soccer;
  useLoad(getSubPositionsForSport, sportId);
  const positions = useAppSelector(selectSubPositionsOf(sportId));
  return positions && profile?.subPositionID !== undefined
    ? getSubPositionName(positions, profile.subPositionID)
    : profile?.position;
};
