import type { SceneLoader } from '@/core/router/SceneLoader';
import { ProfileScreen } from './screens/ProfileScreen';

export const profileTabScenes = {
  profileScreen: () => ProfileScreen,
} satisfies Record<string, SceneLoader>;
