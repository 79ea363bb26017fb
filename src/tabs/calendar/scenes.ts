import type { SceneLoader } from '@/core/router/SceneLoader';
import { CalendarScreen } from '@/tabs/calendar/screens/CalendarScreen';
import { PlannedSessionSetupScreen } from '@/tabs/calendar/screens/PlannedSessionSetupScreen';
import { RecoveryExercisesScreen } from '@/tabs/calendar/screens/RecoveryExercisesScreen';
import { ScheduleScreen } from '@/tabs/calendar/screens/ScheduleScreen';
import { SquadScheduleScreen } from '@/tabs/calendar/screens/SquadScheduleScreen';

export const calendarScenes = {
  sessionCards: () => CalendarScreen,
  schedulerScreen: () => ScheduleScreen,
  squadScheduler: () => SquadScheduleScreen,
  plannedSessionSetup: () => PlannedSessionSetupScreen,
  sessionsRecoveryExercises: () => RecoveryExercisesScreen,
} satisfies Record<string, SceneLoader>;
