import type { RootState } from '@/app/rootReducer';

/** A soccer player without any session gets the benchmark test, whose article is in English, in place of bests. */
export const selectIsBeginner = ({ profile: { profileData }, userData }: RootState) =>
  profileData !== null &&
  !profileData.gameCount &&
  !profileData.trainingCount &&
  !profileData.sessionCount &&
  profileData.isSoccer &&
  userData.language === 'en';
