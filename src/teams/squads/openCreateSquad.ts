import { ensureOnline } from '@/common/alerts/ensureOnline';
import Analytics from '@/core/analytics/Analytics';
import { router } from '@/core/router/router';

/** `screen`: the name of the calling screen in analytics. */
export const openCreateSquad = (screen: string, teamId: number) => {
  if (ensureOnline()) {
    Analytics.trackEvent(screen, 'Create Squad pressed');
    router.open('createSquadScreen', { teamId });
  }
};
