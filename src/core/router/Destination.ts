import type { RootState } from '@/app/rootReducer';
import { english } from '@/core/config/AppConfig';
import { isStrvSubAccount } from '@/core/userTypes';
import type { Viewer } from './fromOutside';
import { router } from './router';

/** What a link, a push or a pop-up leads to. */
export interface Destination {
  /** A scene's key. A link or push may contain any other text here, so it must be checked. */
  scene: string;
  /** The properties that the scene is opened with. */
  props?: object;
  /**
   * By default, the scene opens over the home screen. `overShown`: it opens over the scene that is shown now.
   * `signIn`: it signs a user in, so it opens at once.
   */
  openMode?: 'overShown' | 'signIn';
  /** In the demo, the scene can only be looked at. It opens again once the user has an account of their own. */
  isForOwnAccount?: true;
  onSuccess?: () => void;
}

/** Until the profile has loaded, nobody counts as a soccer player. */
const viewerOf = ({ userData, profile }: RootState): Viewer => ({
  isDemo: userData.isDemo,
  isSubAccount: isStrvSubAccount(userData.userType),
  isSoccer: profile.profileData?.isSoccer ?? false,
  isEnglish: userData.language === english,
});

const mayOpenAs = (viewer: Viewer, { scene, props }: Destination, { userData }: RootState) =>
  Boolean(userData.userId) && !userData.isLiveAppUser && router.mayOpenFromOutside(scene, viewer, props);

/** Whether this user may open the scene from a link, a push or a pop-up. */
export const mayOpen = (destination: Destination, state: RootState) =>
  mayOpenAs(viewerOf(state), destination, state);

/** Whether the scene is only for soccer players, and the profile has not yet said whether the user is one. */
export const awaitsProfile = (destination: Destination, state: RootState) =>
  !state.profile.profileData &&
  !mayOpen(destination, state) &&
  mayOpenAs({ ...viewerOf(state), isSoccer: true }, destination, state);
