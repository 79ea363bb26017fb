import type { SceneLoader } from '@/core/router/SceneLoader';
import { AppNotificationsScreen } from '@/tabs/home/screens/AppNotificationsScreen';
import { HomeScreen } from '@/tabs/home/screens/HomeScreen';

export const homeScenes = {
  homeScreen: () => HomeScreen,
  appNotifications: () => AppNotificationsScreen,
} satisfies Record<string, SceneLoader>;
