import type { SceneLoader } from '@/core/router/SceneLoader';
import { KinetagInfoScreen } from '@/tabs/devices/screens/KinetagInfoScreen';
import { TrackerScreen } from '@/tabs/devices/screens/TrackerScreen';

export const podScenes = {
  tracker: () => TrackerScreen,
  kinetagInfoScreen: () => KinetagInfoScreen,
} satisfies Record<string, SceneLoader>;
