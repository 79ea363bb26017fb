import { useLoad } from '@/common/loading/useLoad';
import { getSubPositionsForSport } from '@/core/reference/loadReferenceLists';
import { selectSubPositionsOf } from '@/core/reference/positionSlice';
import { getSubPositionName } from '@/core/reference/positions';
import { SportIds } from '@/core/reference/sports';
import { useAppSelector } from '@/core/store/hooks';

/**
 * The name of the player's position. After a change of sport, the server still tells that of the old one, and after a
 * change of position its word comes later than the number.
 */
export const useOwnPosition = () => {
  const profile = useAppSelector(({ profile: { profileData } }) => profileData);
  const sportId = profile?.sportID ?? SportIds.soccer;
  useLoad(getSubPositionsForSport, sportId);
  const ofSport = useAppSelector(selectSubPositionsOf(sportId));
  return ofSport && profile?.subPositionID !== undefined
    ? getSubPositionName(ofSport, profile.subPositionID)
    : profile?.position;
};
