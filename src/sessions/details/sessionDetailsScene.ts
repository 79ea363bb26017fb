import type { ImageSourcePropType } from 'react-native';
import type { MetricKey } from '@/core/reference/metrics';
import type { PitchMapContent } from './pitch/PitchMapTypes';

export interface SessionDetailsProps {
  sessionId: number;
  /** The metric to begin with. */
  selectedMetric?: MetricKey;
  /** Whose session it is, when a coach opens it; the user's own unless given. */
  playerId?: number;
  /** This and the next four are for a team mate's session: they are shown above its figures. */
  playerName?: string;
  playerImage?: ImageSourcePropType | null;
  playerPosition?: string;
  sessionTitle?: string;
  extraDetail?: string;
}

/** One map of the expanded pitch, with the figure below it. */
export interface ExpandedPitchItem {
  title: string;
  content: PitchMapContent;
  value: number | undefined;
  unit: string;
}

export interface PitchCardExpandedProps {
  heading: string;
  /** Both halves of a match, or a session as a whole. */
  items: readonly ExpandedPitchItem[];
  /** True to begin with the second half. */
  isSecond?: boolean;
  isShareable: boolean;
}

declare module '@/core/router/SceneProps' {
  interface SceneProps {
    sessionDetails: SessionDetailsProps;
    pitchCardExpanded: PitchCardExpandedProps;
  }
}
