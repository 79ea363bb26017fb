import type { ReactNode } from 'react';
import { Loaded } from '@/common/loading/Loaded';
import { useLoad } from '@/common/loading/useLoad';
import { getTeams } from '@/teams/loadTeams';

/** In the place of teams that are missing: they may have failed to load. The children show once there really are none. */
export const TeamsLoad = ({ children }: { children?: ReactNode }) => (
  <Loaded load={useLoad(getTeams)}>{() => children}</Loaded>
);
