import { useFocusEffect } from '@react-navigation/native';
import { useState } from 'react';
import { ATTENTION_WANTED } from '@/attention/attentionSlice';
import { AppNewsService } from '@/attention/news/AppNewsService';
import { InAppReviewPrompt } from '@/attention/rating/InAppReviewPrompt';
import { checkForSurvey } from '@/attention/survey/surveys';
import { APP_INTO_FOREGROUND, HOME_SCREEN_MOUNT_EVENT } from '@/core/events/AppEventBus';
import { useAppEvent } from '@/core/events/useAppEvent';
import type { AppThunk } from '@/core/store/AppThunk';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { selectHomeLayout, selectNeedsSport } from '@/tabs/home/homeLayout';
import { getUserNotifications, PAGE_SIZE } from '@/tabs/home/notifications/appNotifications';

/** Queues the pop-ups that a player sees when the app starts. */
const queueStartPopUps = (): AppThunk => (dispatch, getState) => {
  dispatch(ATTENTION_WANTED({ kind: 'locationPermission' }));
  dispatch(ATTENTION_WANTED({ kind: 'pushPermission' }));
  if (!getState().userData.isDemo) {
    dispatch(checkForSurvey());
  }
};

/** Draws nothing. Queues the pop-ups that open by themselves, once the home screen has loaded. */
export const HomeAttention = () => {
  const dispatch = useAppDispatch();
  const userId = useAppSelector(({ userData }) => userData.userId);
  const isSportMissing = useAppSelector(
    (state) => selectHomeLayout(state) === 'new' && selectNeedsSport(state),
  );
  const [loadedFor, setLoadedFor] = useState<number | null>(null);
  const isLoaded = loadedFor !== null && loadedFor === userId;

  useAppEvent(HOME_SCREEN_MOUNT_EVENT, () => {
    setLoadedFor(userId);
    dispatch(queueStartPopUps());
    dispatch(getUserNotifications(PAGE_SIZE));
  });
  useAppEvent(APP_INTO_FOREGROUND, () => {
    dispatch(getUserNotifications(PAGE_SIZE));
  });
  // Looks for news each time that the player comes to the home screen.
  useFocusEffect(() => {
    if (isLoaded) {
      dispatch(AppNewsService.checkForAppNews());
    }
  });
  // Without a sport, a new player's home screen is empty. The app may learn only later that they are new.
  useFocusEffect(() => {
    if (isLoaded && isSportMissing) {
      dispatch(ATTENTION_WANTED({ kind: 'sportChoice' }));
    }
  });

  return isLoaded && <InAppReviewPrompt key={userId} />;
};
