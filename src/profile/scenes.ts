import type { SceneLoader } from '@/core/router/SceneLoader';
import { ChangeSportSuccessScreen } from '@/profile/screens/ChangeSportSuccessScreen';
import { ProfileBuildEditScreen } from '@/profile/screens/ProfileBuildEditScreen';
import { ProfileEditScreen } from '@/profile/screens/ProfileEditScreen';
import { ProfileEditSuccessScreen } from '@/profile/screens/ProfileEditSuccessScreen';
import { SportSelectionScreen } from '@/profile/screens/SportSelectionScreen';
import { TrendScreen } from '@/profile/screens/TrendScreen';

export const profileScenes = {
  profileTrendScreen: () => TrendScreen,
  homeMetricsTrendScreen: () => TrendScreen,
  profileMetricsTrendScreen: () => TrendScreen,
  profileEditScreen: () => ProfileEditScreen,
  profileBuildEditScreen: () => ProfileBuildEditScreen,
  profileEditSuccessScreen: () => ProfileEditSuccessScreen,
  selectSportScreen: () => SportSelectionScreen,
  sportSelectionScreen: () => SportSelectionScreen,
  profileChangeSportSuccessScreen: () => ChangeSportSuccessScreen,
  changeSportSuccessScreen: () => ChangeSportSuccessScreen,
} satisfies Record<string, SceneLoader>;
