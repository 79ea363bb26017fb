import type { RootState } from '@/app/rootReducer';
import { isStrvSubAccount } from '@/core/userTypes';

/** A player has a pod, a profile and a session; until then he is new. */
export const selectHomeLayout = ({ userData, pod, home, teams }: RootState) => {
  const hasPod = Boolean(userData.hasHadDeviceConnected || pod.pairedPod);
  if (!hasPod || !userData.isProfileComplete || !home.latestSession.hasUserAnySessions) {
    return 'new';
  }
  return teams.teams.length > 0 ? 'team' : 'solo';
};

/** The coach chooses for who plays in a managed team, and the demo has its sport. */
export const selectNeedsSport = ({ userData }: RootState) =>
  !userData.initialDefaultSportSet && !userData.isDemo && !isStrvSubAccount(userData.userType);
