import type { Load } from '@/common/loading/useLoad';
import type { MetricKey } from '@/core/reference/metrics';

/** The properties of all cards about a session. */
export interface CardProps {
  metricId: MetricKey;
  isGame: boolean;
  isShareable: boolean;
  /** Whose session it is; the signed-in user unless given. */
  playerId?: number;
  sportId?: number;
  /** Shows its figures without animation, since it is off the screen. */
  skipAnimation: boolean;
  load: Load;
}
