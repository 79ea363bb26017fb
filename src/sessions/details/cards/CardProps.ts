import type { Load } from '@/common/loading/useLoad';
import type { MetricKey } from '@/core/reference/metrics';

/** The properties of all cards about a session. */
export interface CardProps {
  metricId: MetricKey;
  isGame: boolean;
  isShareable: boolean;
  /** The player whose session it is. Defaults to the signed-in user. */
  playerId?: number;
  sportId?: number;
  /** True for a card that is off the screen. Its figures then appear without an animation. */
  skipAnimation: boolean;
  load: Load;
}
