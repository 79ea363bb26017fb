import { BenchmarkDeepLinkScreen } from '@/app/deepLinks/BenchmarkDeepLinkScreen';
import { LeaderboardDeepLinkScreen } from '@/app/deepLinks/LeaderboardDeepLinkScreen';
import { TrainingPlanDeepLinkScreen } from '@/app/deepLinks/TrainingPlanDeepLinkScreen';
import { LoadingLightbox } from '@/app/shell/LoadingLightbox';
import { authScenes } from '@/auth/scenes';
import type { SceneLoader } from '@/core/router/SceneLoader';
import type { ScenesOf } from '@/core/router/SceneNode';
import { leaderboardsScenes } from '@/leaderboards/scenes';
import { profileScenes } from '@/profile/scenes';
import { sessionsScenes } from '@/sessions/scenes';
import { settingsScenes } from '@/settings/scenes';
import { calendarScenes } from '@/tabs/calendar/scenes';
import { podScenes } from '@/tabs/devices/scenes';
import { homeScenes } from '@/tabs/home/scenes';
import { profileTabScenes } from '@/tabs/profile/scenes';
import { teamScenes } from '@/teams/scenes';
import { trainingScenes } from '@/training/scenes';
import type { sceneTree } from './sceneTree';

/** The screens of all scenes except the first one. */
export const sceneScreens: Record<Exclude<ScenesOf<typeof sceneTree>, 'landingScreen'>, SceneLoader> = {
  loadingLightbox: () => LoadingLightbox,
  leaderboardsDeepLink: () => LeaderboardDeepLinkScreen,
  benchmarkDeepLinkScreen: () => BenchmarkDeepLinkScreen,
  trainingPlanDeepLinkScreen: () => TrainingPlanDeepLinkScreen,
  ...authScenes,
  ...calendarScenes,
  ...homeScenes,
  ...leaderboardsScenes,
  ...podScenes,
  ...profileScenes,
  ...profileTabScenes,
  ...sessionsScenes,
  ...settingsScenes,
  ...teamScenes,
  ...trainingScenes,
};
