import type { RootState } from '@/app/rootReducer';
import { isStrvSubAccount } from '@/core/userTypes';

/** Players count as new until they have had a pod, completed their profile and recorded a session. */
export const selectHomeLayout = ({ userData, home, teams }: RootState) => {
  const hasHadPod = userData.hasHadDeviceConnected || userData.isKinetagUser;
  if (!hasHadPod || !userData.isProfileComplete || !home.latestSession.hasUserAnySessions) {
    return 'new';
  }
  return teams.teams.length > 0 ? 'team' : 'solo';
};

/** In a managed team the coach chooses the sport. In the demo and on a shop's phone nobody may choose it. */
export const selectNeedsSport = ({ userData }: RootState) =>
  !userData.initialDefaultSportSet &&
  !userData.isDemo &&
  !userData.isRunvikKiosk &&
  !isStrvSubAccount(userData.userType);
