import type { ReactNode } from 'react';
import { Loaded } from '@/common/loading/Loaded';
import { useLoad } from '@/common/loading/useLoad';
import { getSubPositionsForSport } from '@/core/reference/loadReferenceLists';
import type { SubPosition } from '@/core/reference/Position';
import { selectSubPositionsOf } from '@/core/reference/positionSlice';
import { SportIds } from '@/core/reference/sports';
import { useAppSelector } from '@/core/store/hooks';

interface OwnPositionsProps {
  children: (positions: readonly SubPosition[]) => ReactNode;
}

/** Shows what offers the positions of the player's own sport, once they are known. */
export const OwnPositions = ({ children }: OwnPositionsProps) => {
  const sportId = useAppSelector(({ profile }) => profile.profileData?.sportID) ?? SportIds.soccer;
  const positions = useAppSelector(selectSubPositionsOf(sportId));
  const load = useLoad(getSubPositionsForSport, sportId);
  return (
    <Loaded load={load} hasContent={positions.length > 0}>
      {() => children(positions)}
    </Loaded>
  );
};
