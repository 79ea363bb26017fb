import type { ReactNode } from 'react';
import { Loaded } from '@/common/loading/Loaded';
import { loadOfPart, useLoad } from '@/common/loading/useLoad';
import { useAppSelector } from '@/core/store/hooks';
import { getTeams } from '@/teams/loadTeams';

interface TeamsLoadProps {
  /** What stands above it lacks something that was not understood. */
  hasGaps?: boolean;
  /** Shown once there really are no others. */
  children?: ReactNode;
}

/** In the place of teams, squads or players that are missing: they may have failed to load. */
export const TeamsLoad = ({ hasGaps = false, children }: TeamsLoadProps) => {
  const isWhole = useAppSelector(({ teams }) => teams.isWhole);
  return <Loaded load={loadOfPart(useLoad(getTeams), isWhole && !hasGaps)}>{() => children}</Loaded>;
};
