import { useState } from 'react';
import type { RecoveryTip } from '@/calendar/AdviceCard';
import { ADVICE_RATED } from '@/calendar/calendarSlice';
import Analytics, { AnalyticsEvent } from '@/core/analytics/Analytics';
import { AnalyticsEventNames } from '@/core/analytics/AnalyticsEventNames';
import { screens } from '@/core/analytics/screens';
import { useAppDispatch } from '@/core/store/hooks';
import { rateAdvice } from './rateAdvice';

interface Opinion {
  /** Undefined while the player has not rated the tip. */
  isHelpful: boolean | undefined;
  /** True if this rating was sent since the tip was opened. The next one then replaces it. */
  isSent: boolean;
}

const track = (isHelpful: boolean, title = '') =>
  Analytics.trackEvent(
    screens.CalendarScreen,
    `User has ${isHelpful ? 'liked' : 'disliked'} the "${title}" card.`,
    new AnalyticsEvent(
      isHelpful
        ? AnalyticsEventNames.trevaniFeedbackThumbsUpPress
        : AnalyticsEventNames.trevaniFeedbackThumbsDownPress,
      { title },
    ),
  );

/**
 * Keeps the player's rating of a tip. It is shown at once. If it could not be sent, another tap on the same
 * thumb sends it again.
 */
export const useAdviceRating = (sessionId: number | undefined, { title, playerRating = 0 }: RecoveryTip) => {
  const dispatch = useAppDispatch();
  const [opinion, setOpinion] = useState<Opinion>({
    isHelpful: playerRating === 0 ? undefined : playerRating > 0,
    isSent: false,
  });

  const rate = async (isHelpful: boolean) => {
    if (sessionId === undefined || (opinion.isSent && opinion.isHelpful === isHelpful)) {
      return;
    }
    track(isHelpful, title);
    const sent = { isHelpful, isSent: true };
    setOpinion(sent);
    const rating = { thumbsUp: isHelpful, isRatingChange: opinion.isSent };
    if (await dispatch(rateAdvice(sessionId, rating))) {
      dispatch(ADVICE_RATED({ sessionId, title, isHelpful }));
    } else {
      // If the player has tapped again meanwhile, the outcome of that later rating counts.
      setOpinion((latest) => (latest === sent ? { isHelpful, isSent: false } : latest));
    }
  };

  return { isHelpful: opinion.isHelpful, rate };
};
