import type { ReactNode } from 'react';
import { Loaded } from '@/common/loading/Loaded';
import { failIfMissing, useLoad } from '@/common/loading/useLoad';
import { useAppSelector } from '@/core/store/hooks';
import { getTeams } from '@/teams/loadTeams';

interface TeamsLoadProps {
  /** True when the list above is incomplete, because some of its entries could not be read. */
  hasGaps?: boolean;
  /** Shown once the teams are loaded completely. */
  children?: ReactNode;
}

/** For places where teams, squads or players are missing. Loads them again, with "Try again" after a failure. */
export const TeamsLoad = ({ hasGaps = false, children }: TeamsLoadProps) => {
  const areTeamsComplete = useAppSelector(({ teams }) => teams.areTeamsComplete);
  return (
    <Loaded load={failIfMissing(useLoad(getTeams), areTeamsComplete && !hasGaps)}>{() => children}</Loaded>
  );
};
