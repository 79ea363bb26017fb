import { CalendarScreen } from '@/calendar/screens/CalendarScreen';
import type { SceneLoader } from '@/core/router/SceneLoader';

export const calendarScenes = {
  sessionCards: () => CalendarScreen,
} satisfies Record<string, SceneLoader>;
