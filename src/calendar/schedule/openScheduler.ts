import { router } from '@/core/router/router';
import type { AppThunk } from '@/core/store/AppThunk';

/** Opens the user's schedule. The owner of a team first chooses whose schedule to plan. */
export const openScheduler =
  (openedFromScreen?: string): AppThunk =>
  (_dispatch, getState) => {
    const ownsTeam = getState().teams.teams.some(({ ownedByUser }) => Boolean(Number(ownedByUser)));
    router.open(ownsTeam ? 'squadScheduler' : 'scheduler', { openedFromScreen });
  };
