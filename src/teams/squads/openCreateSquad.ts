import { canReachServer } from '@/common/alerts/canReachServer';
import Analytics from '@/core/analytics/Analytics';
import { router } from '@/core/router/router';

/** `screen`: who leads there, for the reports. */
export const openCreateSquad = (screen: string, teamId: number) => {
  if (canReachServer()) {
    Analytics.trackEvent(screen, 'Create Squad pressed');
    router.open('createSquadScreen', { teamId });
  }
};
