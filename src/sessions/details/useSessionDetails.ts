import { useEffect, useEffectEvent, useRef } from 'react';
import { shallowEqual } from 'react-redux';
import { useLoad } from '@/common/loading/useLoad';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import {
  loadDistanceData,
  loadHeatmap,
  loadSessionDetailCards,
  loadSessionFiveMinDetails,
  loadSessionMetaDetails,
  loadSplitPositionalData,
  loadSprintsMap,
} from './loadSessionDetails';
import { SESSION_DETAILS_OPENED, selectDetailsOf } from './sessionDetailsSlice';

/** Loads a session. Returns the data that has arrived so far, and the status of each load. */
export const useSessionDetails = (playerId: number, sessionId: number) => {
  const dispatch = useAppDispatch();
  const details = useAppSelector(selectDetailsOf(sessionId), shallowEqual);

  // This effect must run before the loads, since answers for a session that is not open are dropped.
  useEffect(() => {
    dispatch(SESSION_DETAILS_OPENED(sessionId));
  }, [dispatch, sessionId]);

  const loads = {
    record: useLoad(loadSessionMetaDetails, sessionId),
    cards: useLoad(loadSessionDetailCards, playerId, sessionId),
    fiveMinutes: useLoad(loadSessionFiveMinDetails, sessionId),
    heat: useLoad(loadHeatmap, sessionId),
    powerPlays: useLoad(loadSprintsMap, sessionId),
    statistics: useLoad(loadDistanceData, sessionId),
    topSpeeds: useLoad(loadSplitPositionalData, sessionId),
  };
  return { details, loads };
};

type Loads = ReturnType<typeof useSessionDetails>['loads'];

/** Runs `effect` once, when every load has either arrived or failed. */
export const useOnceSettled = (loads: Loads, effect: (hasAnyArrived: boolean) => void) => {
  const statuses = Object.values(loads).map(({ status }) => status);
  const isSettled = !statuses.includes('loading');
  const wasSettled = useRef(false);
  const run = useEffectEvent(() => effect(statuses.includes('arrived')));
  useEffect(() => {
    if (isSettled && !wasSettled.current) {
      wasSettled.current = true;
      run();
    }
  }, [isSettled]);
};

export const retryFailed = (loads: Loads) => {
  for (const { status, tryAgain } of Object.values(loads)) {
    if (status === 'failed') tryAgain();
  }
};
