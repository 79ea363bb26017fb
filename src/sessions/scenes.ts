import type { SceneLoader } from '@/core/router/SceneLoader';
import { PitchCardExpandedScreen } from '@/sessions/screens/PitchCardExpandedScreen';
import { SessionDetailsMetricsScreen } from '@/sessions/screens/SessionDetailsMetricsScreen';
import { SessionSetupConfirmationScreen } from '@/sessions/screens/SessionSetupConfirmationScreen';
import { SessionSetupFirstHalfScreen } from '@/sessions/screens/SessionSetupFirstHalfScreen';
import { SessionSetupMetaScreen } from '@/sessions/screens/SessionSetupMetaScreen';
import { SessionSetupNextSessionScreen } from '@/sessions/screens/SessionSetupNextSessionScreen';
import { SessionSetupPitchPositionerScreen } from '@/sessions/screens/SessionSetupPitchPositionerScreen';
import { SessionSetupTrainingTimesScreen } from '@/sessions/screens/SessionSetupTrainingTimesScreen';
import { SessionSetupTypeScreen } from '@/sessions/screens/SessionSetupTypeScreen';
import { SessionsListScreen } from '@/sessions/screens/SessionsListScreen';
import { SyncedSessionsScreen } from '@/sessions/screens/SyncedSessionsScreen';

export const sessionsScenes = {
  sessionDetailsMetrics: () => SessionDetailsMetricsScreen,
  pitchCardExpanded: () => PitchCardExpandedScreen,
  sessionSetupType: () => SessionSetupTypeScreen,
  sessionSetupMeta: () => SessionSetupMetaScreen,
  sessionSetupFirstHalf: () => SessionSetupFirstHalfScreen,
  sessionSetupTrainingTimes: () => SessionSetupTrainingTimesScreen,
  sessionSetupConfirm: () => SessionSetupConfirmationScreen,
  sessionSetupPitchPositioner: () => SessionSetupPitchPositionerScreen,
  sessionSetupNextSession: () => SessionSetupNextSessionScreen,
  syncedSessionsScreen: () => SyncedSessionsScreen,
  sessionsListScreen: () => SessionsListScreen,
} satisfies Record<string, SceneLoader>;
