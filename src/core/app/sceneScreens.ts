import { authScenes } from '../../auth/scenes';
import { homeScenes } from '../../home/scenes';
import { podScenes } from '../../pod/scenes';
import { settingsScenes } from '../../settings/scenes';
import type { SceneLoader } from '../router/SceneLoader';
import { BenchmarkDeepLinkScreen } from './deepLinks/BenchmarkDeepLinkScreen';
import { LeaderboardDeepLinkScreen } from './deepLinks/LeaderboardDeepLinkScreen';
import { TrainingPlanDeepLinkScreen } from './deepLinks/TrainingPlanDeepLinkScreen';
import { LandingScreen } from './landing/LandingScreen';
import type { SceneKey } from './sceneTree';
import { LoadingLightbox } from './shell/LoadingLightbox';

/** The screens by scene; a scene without one shows its title. */
export const sceneScreens: Partial<Record<SceneKey, SceneLoader>> = {
  landingScreen: () => LandingScreen,
  loadingLightbox: () => LoadingLightbox,
  leaderboardsDeepLink: () => LeaderboardDeepLinkScreen,
  benchmarkDeepLinkScreen: () => BenchmarkDeepLinkScreen,
  trainingPlanDeepLinkScreen: () => TrainingPlanDeepLinkScreen,
  ...authScenes,
  ...homeScenes,
  ...podScenes,
  ...settingsScenes,
};
