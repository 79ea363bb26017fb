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
  /** True for a card off the screen, whose figures are then shown without an animation. */
  skipAnimation: boolean;
  load: Load;
}
