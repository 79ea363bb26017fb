import { router } from '@/core/router/router';
import type { AppThunk } from '@/core/store/AppThunk';

/** Opens the user's schedule. The owner of a team first chooses whose schedule to plan, and who may own one as well. */
export const openScheduler =
  (openedFromScreen?: string): AppThunk =>
  (_dispatch, getState) => {
    const { teams, isWhole } = getState().teams;
    const mayOwnTeam = !isWhole || teams.some(({ ownedByUser }) => ownedByUser);
    router.open(mayOwnTeam ? 'squadScheduler' : 'scheduler', { openedFromScreen });
  };
