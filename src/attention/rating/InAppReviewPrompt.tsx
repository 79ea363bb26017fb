import { useEffect, useRef, useState } from 'react';
import { APP_INTO_BACKGROUND, APP_INTO_FOREGROUND } from '@/core/events/AppEventBus';
import { useAppEvent } from '@/core/events/useAppEvent';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { queueRatingQuestion, queueStoreRatingDialog } from './ratingQuestion';
import { storeTimeInApp } from './timeInApp';

/** Renders nothing. Asks for a rating in the store when the server wants it, or once the player knows the app. */
export const InAppReviewPrompt = () => {
  const dispatch = useAppDispatch();
  const sessionCount = useAppSelector(({ profile }) => profile.profileData?.sessionCount);
  const isWanted = useAppSelector(({ userData }) => userData.userReviewEnable);
  const [mountedAt] = useState(() => Date.now());
  const activeSince = useRef(mountedAt);

  useAppEvent(APP_INTO_FOREGROUND, () => {
    activeSince.current = Date.now();
    dispatch(queueStoreRatingDialog());
  });
  useAppEvent(APP_INTO_BACKGROUND, () => {
    const now = Date.now();
    storeTimeInApp(now - activeSince.current);
    // The next period begins here, since closing the control centre causes no `APP_INTO_FOREGROUND`.
    activeSince.current = now;
  });

  useEffect(() => {
    if (isWanted) {
      dispatch(queueRatingQuestion());
    }
  }, [dispatch, isWanted]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new session may bring the player to the required number.
  useEffect(() => {
    dispatch(queueStoreRatingDialog());
  }, [dispatch, sessionCount, isWanted]);

  return null;
};
