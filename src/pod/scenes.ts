import type { SceneLoader } from '@/core/router/SceneLoader';
import { KinetagInfoScreen } from '@/pod/screens/KinetagInfoScreen';
import { SyncedSessionsScreen } from '@/pod/screens/SyncedSessionsScreen';
import { TrackerScreen } from '@/pod/screens/TrackerScreen';

export const podScenes = {
  tracker: () => TrackerScreen,
  kinetagInfoScreen: () => KinetagInfoScreen,
  syncedSessionsScreen: () => SyncedSessionsScreen,
} satisfies Record<string, SceneLoader>;
