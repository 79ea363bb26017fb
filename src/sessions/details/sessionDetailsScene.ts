export interface SessionDetailsProps {
  sessionId: number;
}

declare module '@/core/router/SceneProps' {
  interface SceneProps {
    sessionDetails: SessionDetailsProps;
  }
}
