import type { SceneLoader } from '@/core/router/SceneLoader';
import { SyncedSessionsScreen } from '@/sessions/screens/SyncedSessionsScreen';
import { KinetagInfoScreen } from '@/tabs/devices/screens/KinetagInfoScreen';
import { TrackerScreen } from '@/tabs/devices/screens/TrackerScreen';

export const podScenes = {
  tracker: () => TrackerScreen,
  kinetagInfoScreen: () => KinetagInfoScreen,
  syncedSessionsScreen: () => SyncedSessionsScreen,
} satisfies Record<string, SceneLoader>;
