import { CalendarScreen } from '@/calendar/screens/CalendarScreen';
import { PlannedSessionSetupScreen } from '@/calendar/screens/PlannedSessionSetupScreen';
import { RecoveryExercisesScreen } from '@/calendar/screens/RecoveryExercisesScreen';
import { ScheduleScreen } from '@/calendar/screens/ScheduleScreen';
import { SquadScheduleScreen } from '@/calendar/screens/SquadScheduleScreen';
import type { SceneLoader } from '@/core/router/SceneLoader';

export const calendarScenes = {
  sessionCards: () => CalendarScreen,
  schedulerScreen: () => ScheduleScreen,
  squadScheduler: () => SquadScheduleScreen,
  plannedSessionSetup: () => PlannedSessionSetupScreen,
  sessionsRecoveryExercises: () => RecoveryExercisesScreen,
} satisfies Record<string, SceneLoader>;
