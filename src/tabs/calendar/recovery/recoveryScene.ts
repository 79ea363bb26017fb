import type { RecoveryExercise } from '@/calendar/AdviceCard';

export interface RecoveryProps {
  exercises: readonly RecoveryExercise[];
  title: string;
  subTitle: string;
}

declare module '@/core/router/SceneProps' {
  interface SceneProps {
    sessionsRecoveryExercises: RecoveryProps;
  }
}
