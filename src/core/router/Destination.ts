import type { RootState } from '@/app/rootReducer';
import { english } from '@/core/config/AppConfig';
import { isStrvSubAccount } from '@/core/userTypes';
import { router } from './router';

/** What a link, a push or a pop-up leads to. */
export interface Destination {
  /** A scene's key, or whatever came from outside in its place. */
  scene: string;
  /** What the scene is opened with. */
  props?: object;
  /** Over the home screen, unless it lies over what a pop-up covers, or is there to sign somebody in. */
  way?: 'overShown' | 'signIn';
  /** The demo only shows it: it opens once more for the next user with an account of their own. */
  isForOwnAccount?: true;
  onSuccess?: () => void;
}

const mayOpenAs = ({ scene, props }: Destination, { userData, profile }: RootState, isSoccer: boolean) =>
  Boolean(userData.userId) &&
  !userData.isLiveAppUser &&
  router.mayOpenFromOutside(
    scene,
    {
      isDemo: userData.isDemo,
      isSubAccount: isStrvSubAccount(userData.userType),
      isSoccer: profile.profileData?.isSoccer ?? isSoccer,
      isEnglish: userData.language === english,
    },
    props,
  );

/** Whether the user has the scene, and may be led there from outside. */
export const mayOpen = (destination: Destination, state: RootState) => mayOpenAs(destination, state, false);

/** Only the profile says whether the user plays soccer, and it may arrive after the home screen. */
export const awaitsProfile = (destination: Destination, state: RootState) =>
  !mayOpen(destination, state) && mayOpenAs(destination, state, true);
