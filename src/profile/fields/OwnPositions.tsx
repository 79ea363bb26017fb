import type { ReactNode } from 'react';
import { View } from 'react-native';
import FieldCaption from '@/common/fields/FieldCaption';
import { Loaded } from '@/common/loading/Loaded';
import { useLoad } from '@/common/loading/useLoad';
import { getSubPositionsForSport } from '@/core/reference/loadReferenceLists';
import type { SubPosition } from '@/core/reference/Position';
import { selectSubPositionsOf } from '@/core/reference/positionSlice';
import { SportIds } from '@/core/reference/sports';
import { useAppSelector } from '@/core/store/hooks';

interface OwnPositionsProps {
  /** Shown until the positions are loaded, to say what is loading or has failed. */
  heading?: string;
  children: (positions: readonly SubPosition[]) => ReactNode;
}

/** Loads the positions of the player's own sport for `children`. Draws nothing for a sport without positions. */
export const OwnPositions = ({ heading, children }: OwnPositionsProps) => {
  const sportId = useAppSelector(({ profile }) => profile.profileData?.sportID) ?? SportIds.soccer;
  const positions = useAppSelector(selectSubPositionsOf(sportId));
  const load = useLoad(getSubPositionsForSport, sportId);
  return (
    <View>
      {!positions && <FieldCaption>{heading}</FieldCaption>}
      <Loaded load={load} hasContent={positions !== undefined}>
        {() => positions && positions.length > 0 && children(positions)}
      </Loaded>
    </View>
  );
};
