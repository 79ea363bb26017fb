import { canReachServer } from '@/common/alerts/canReachServer';
import Analytics from '@/core/analytics/Analytics';
import { router } from '@/core/router/router';

/** `screen`: the name of the calling screen in analytics. */
export const openCreateSquad = (screen: string, teamId: number) => {
  if (canReachServer()) {
    Analytics.trackEvent(screen, 'Create Squad pressed');
    router.open('createSquadScreen', { teamId });
  }
};
