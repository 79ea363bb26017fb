import type { SceneLoader } from '../core/router/SceneLoader';
import { KinetagInfoScreen } from './screens/KinetagInfoScreen';
import { SyncedSessionsScreen } from './screens/SyncedSessionsScreen';
import { TrackerScreen } from './screens/TrackerScreen';

export const podScenes = {
  tracker: () => TrackerScreen,
  kinetagInfoScreen: () => KinetagInfoScreen,
  syncedSessionsScreen: () => SyncedSessionsScreen,
} satisfies Record<string, SceneLoader>;
