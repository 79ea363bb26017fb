import { router } from '@/core/router/router';
import type { AppThunk } from '@/core/store/AppThunk';

/** Opens the user's schedule; who owns a team chooses first whose it is to be. */
export const openScheduler =
  (openedFromScreen?: string): AppThunk =>
  (_dispatch, getState) => {
    const ownsTeam = getState().teams.teams.some(({ ownedByUser }) => Boolean(Number(ownedByUser)));
    router.open(ownsTeam ? 'squadScheduler' : 'scheduler', { openedFromScreen });
  };
