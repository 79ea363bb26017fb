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

/** Replaces missing teams, squads or players. Loads the teams again, and offers "Try again" if that fails. */
export const TeamsLoad = ({ hasGaps = false, children }: TeamsLoadProps) => {
  const isWhole = useAppSelector(({ teams }) => teams.isWhole);
  return <Loaded load={failIfMissing(useLoad(getTeams), isWhole && !hasGaps)}>{() => children}</Loaded>;
};
