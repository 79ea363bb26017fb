import type { SceneLoader } from '../core/router/SceneLoader';
import { SettingsScreen } from './screens/SettingsScreen';

export const settingsScenes = {
  settingsScreen: () => SettingsScreen,
} satisfies Record<string, SceneLoader>;
