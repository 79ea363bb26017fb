import type { RootState } from '@/app/rootReducer';
import { english } from '@/core/config/AppConfig';
import { isStrvSubAccount } from '@/core/userTypes';

export type FirstStep = 'device' | 'profile' | 'calendar' | 'benchmark';

/** What a new player has done so far. */
export type StepsDone = Readonly<Record<FirstStep, boolean>>;

/**
 * The step that "Start" opens. Without an article about the benchmark test, the last step is the first sync,
 * for which it opens the Devices tab again.
 */
export const nextStepOf = (done: StepsDone, hasArticle: boolean): FirstStep => {
  if (!done.device) return 'device';
  if (!done.calendar) return 'calendar';
  if (!done.profile) return 'profile';
  return hasArticle ? 'benchmark' : 'device';
};

/** Only an English article about soccer explains the benchmark test, and managed teams do not take it. */
export const selectOffersBenchmark = ({ profile, userData, contentHub }: RootState) =>
  profile.profileData?.isSoccer === true &&
  userData.language === english &&
  !isStrvSubAccount(userData.userType) &&
  contentHub.benchmarkContent.length > 0;
