import type { RootState } from '@/app/rootReducer';
import { english } from '@/core/config/AppConfig';
import { isStrvSubAccount } from '@/core/userTypes';

export type FirstStep = 'device' | 'profile' | 'calendar' | 'benchmark';

/** What a new player has done so far. */
export type StepsDone = Readonly<Record<FirstStep, boolean>>;

/** The step that "Start" opens. Without an article on the test, that is the first sync. */
export const nextStepOf = (done: StepsDone, hasArticle: boolean): FirstStep => {
  if (!done.device) return 'device';
  if (!done.calendar) return 'calendar';
  if (!done.profile) return 'profile';
  return hasArticle ? 'benchmark' : 'device';
};

/** The test is an article about soccer in English, and managed teams don't take it. */
export const selectOffersBenchmark = ({ profile, userData, contentHub }: RootState) =>
  profile.profileData?.isSoccer === true &&
  userData.language === english &&
  !isStrvSubAccount(userData.userType) &&
  contentHub.benchmarkContent.length > 0;
