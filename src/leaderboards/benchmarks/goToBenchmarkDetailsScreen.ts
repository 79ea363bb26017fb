import { router } from '@/core/router/router';

declare module '@/core/router/SceneProps' {
  interface SceneProps {
    benchmarkDetails: { sessionId: number };
  }
}

export const goToBenchmarkDetailsScreen = (sessionId: number) =>
  router.open('benchmarkDetails', { sessionId });
