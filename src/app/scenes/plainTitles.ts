import type { SceneKey } from '@/app/sceneTree';
import type { TranslationKey } from '@/i18n/tables/en';

/** The titles of scenes whose screens are still to come: they open, say what they are, and lead back. */
export const plainTitles: Partial<Record<SceneKey, TranslationKey>> = {
  appNotifications: 'appNotificationsScreen.Notifications',
  pitchCardExpanded: 'common.Details',
  plannedSessionSetup: 'common.Set up session',
  schedulerScreen: 'sessionSetup.Setup schedule',
  sessionCards: 'common.Sessions',
  sessionDetailsMetrics: 'common.Details',
  sessionsRecoveryExercises: 'recoveryExercisesScreen.Recovery',
  squadScheduler: 'squadScheduleScreen.Setup schedule',
};
