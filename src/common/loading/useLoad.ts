import { useEffect, useState } from 'react';
import { INTERNET_AVAILABLE_BROADCAST } from '@/core/connectivity/ConnectivityManager';
import { AppEventBus } from '@/core/events/AppEventBus';
import type { AppThunk } from '@/core/store/AppThunk';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';

type Argument = string | number | boolean | null;

export interface Load {
  status: 'loading' | 'arrived' | 'failed';
  tryAgain: () => void;
}

interface Outcome {
  call: string;
  hasArrived: boolean;
}

/**
 * Runs a load now, and again when an argument or the user changes: `useLoad(loadDayCards, playerId, day)`.
 * Only the latest call counts. One that failed is tried again when the network is back.
 */
export const useLoad = <Arguments extends readonly Argument[]>(
  load: (...args: Arguments) => AppThunk<Promise<boolean>>,
  ...args: Arguments
): Load => {
  const dispatch = useAppDispatch();
  const userId = useAppSelector(({ userData }) => userData.userId);
  const [attempt, setAttempt] = useState(0);
  const [outcome, setOutcome] = useState<Outcome | null>(null);
  // As text, since the arguments are a new list at each drawing.
  const call = JSON.stringify([userId, attempt, args]);

  useEffect(() => {
    let isLatest = true;
    const [, , latestArgs] = JSON.parse(call) as [unknown, unknown, Arguments];
    dispatch(load(...latestArgs)).then(
      (hasArrived) => isLatest && setOutcome({ call, hasArrived }),
      () => isLatest && setOutcome({ call, hasArrived: false }),
    );
    return () => {
      isLatest = false;
    };
  }, [dispatch, load, call]);

  const tryAgain = () => setAttempt((attempts) => attempts + 1);
  const hasFailed = outcome?.call === call && !outcome.hasArrived;
  useEffect(() => {
    if (!hasFailed) {
      return;
    }
    const record = AppEventBus.listen(INTERNET_AVAILABLE_BROADCAST, () =>
      setAttempt((attempts) => attempts + 1),
    );
    return () => AppEventBus.removeListener(INTERNET_AVAILABLE_BROADCAST, record);
  }, [hasFailed]);

  return { status: hasFailed ? 'failed' : outcome?.call === call ? 'arrived' : 'loading', tryAgain };
};
