import type { SceneLoader } from '@/core/router/SceneLoader';
import { AppNotificationsScreen } from '@/home/screens/AppNotificationsScreen';
import { HomeScreen } from '@/home/screens/HomeScreen';

export const homeScenes = {
  homeScreen: () => HomeScreen,
  appNotifications: () => AppNotificationsScreen,
} satisfies Record<string, SceneLoader>;
