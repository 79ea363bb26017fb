import type { SceneLoader } from '@/core/router/SceneLoader';
import { HomeScreen } from '@/home/screens/HomeScreen';

export const homeScenes = {
  homeScreen: () => HomeScreen,
} satisfies Record<string, SceneLoader>;
