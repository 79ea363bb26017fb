import type { ImageSourcePropType } from 'react-native';
import type { MetricKey } from '@/core/reference/metrics';
import type { PitchMapContent } from './pitch/PitchMapTypes';

export interface SessionDetailsProps {
  sessionId: number;
  /** The metric that is selected at first. */
  selectedMetric?: MetricKey;
  /** The player whose session it is, if a coach opens it. Defaults to the signed-in user. */
  playerId?: number;
  /** `playerName` and the next four properties are for a team mate's session. They are shown above its figures. */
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
  /** The maps of both halves of a match, or one map of the whole session. */
  items: readonly ExpandedPitchItem[];
  /** True to open with the map of the second half. */
  isSecond?: boolean;
  isShareable: boolean;
}

declare module '@/core/router/SceneProps' {
  interface SceneProps {
    sessionDetails: SessionDetailsProps;
    pitchCardExpanded: PitchCardExpandedProps;
  }
}
