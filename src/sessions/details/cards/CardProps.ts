import type { Load } from '@/common/loading/useLoad';
import type { MetricKey } from '@/core/reference/metrics';

/** What every card about a session is given. */
export interface CardProps {
  metricId: MetricKey;
  isGame: boolean;
  isShareable: boolean;
  /** Whose session it is; the user himself unless given. */
  playerId?: number;
  sportId?: number;
  /** Shows its figures at once: it lies too far from what is on screen. */
  skipAnimation: boolean;
  load: Load;
}
