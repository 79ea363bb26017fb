import { router } from '@/core/router/router';
import type { AppThunk } from '@/core/store/AppThunk';

/**
 * Opens the user's schedule. Owners of a team first choose whose schedule to plan. So does a user whose teams have
 * not all been loaded, since they may own one.
 */
export const openScheduler =
  (openedFromScreen?: string): AppThunk =>
  (_dispatch, getState) => {
    const { teams, areTeamsComplete } = getState().teams;
    const mayOwnTeam = !areTeamsComplete || teams.some(({ ownedByUser }) => ownedByUser);
    router.open(mayOwnTeam ? 'squadScheduler' : 'scheduler', { openedFromScreen });
  };
