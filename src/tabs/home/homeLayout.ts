import type { RootState } from '@/app/rootReducer';
import { isStrvSubAccount } from '@/core/userTypes';

/** A player has had a pod, and has a profile and a session; until then they are new. */
export const selectHomeLayout = ({ userData, home, teams }: RootState) => {
  const hasHadPod = userData.hasHadDeviceConnected || userData.isKinetagUser;
  if (!hasHadPod || !userData.isProfileComplete || !home.latestSession.hasUserAnySessions) {
    return 'new';
  }
  return teams.teams.length > 0 ? 'team' : 'solo';
};

/** In a managed team the coach chooses the sport, and nobody may choose that of the demo or of a shop's phone. */
export const selectNeedsSport = ({ userData }: RootState) =>
  !userData.initialDefaultSportSet &&
  !userData.isDemo &&
  !userData.isRunvikKiosk &&
  !isStrvSubAccount(userData.userType);
