import { useEffect, useState } from 'react';
import { useNetworkChange } from '@/core/connectivity/useNetworkChange';
import type { AppThunk } from '@/core/store/AppThunk';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { type LoadOutcome, runLoad } from './runLoad';

type Argument = string | number | boolean | null;

export interface Load {
  status: 'loading' | 'arrived' | 'failed';
  /** What has arrived is asked for anew, and stays meanwhile. */
  isAskedAgain?: boolean;
  tryAgain: () => void;
}

/** What arrived without the one thing that is to be shown has failed for it: the server may have sent that damaged. */
export const loadOfPart = (load: Load, isThere: boolean): Load =>
  load.status === 'arrived' && !isThere
    ? { ...load, status: load.isAskedAgain ? 'loading' : 'failed' }
    : load;

interface Outcome extends LoadOutcome {
  call: string;
  attempt: number;
}

/** What is there stays, whatever comes of asking for it anew. */
const outcomeAfter = (before: Outcome | null, latest: Outcome): Outcome =>
  before?.call === latest.call && before.hasArrived ? { ...latest, hasArrived: true } : latest;

/**
 * Runs a load now, and again when an argument or the user changes: `useLoad(loadDayCards, playerId, day)`.
 * Only the latest call counts. What failed, or came from the phone's store, is asked for again when the network comes or goes.
 */
export const useLoad = <Arguments extends readonly Argument[]>(
  load: (...args: Arguments) => AppThunk<Promise<boolean>>,
  ...args: Arguments
): Load => {
  const dispatch = useAppDispatch();
  const userId = useAppSelector(({ userData }) => userData.userId);
  const [attempt, setAttempt] = useState(0);
  const [latest, setLatest] = useState<Outcome | null>(null);
  // As text, since the arguments are a new list at each drawing.
  const call = JSON.stringify([userId, args]);

  useEffect(() => {
    let isLatest = true;
    const [, latestArgs] = JSON.parse(call) as [unknown, Arguments];
    runLoad(() => dispatch(load(...latestArgs))).then((outcome) => {
      if (isLatest) {
        setLatest((before) => outcomeAfter(before, { call, attempt, ...outcome }));
      }
    });
    return () => {
      isLatest = false;
    };
  }, [dispatch, load, call, attempt]);

  const outcome = latest?.call === call ? latest : null;
  const isDue = outcome?.isDue === true;
  useNetworkChange(() => {
    if (isDue) {
      setAttempt((attempts) => attempts + 1);
    }
  });

  const hasFailed = outcome?.attempt === attempt && !outcome.hasArrived;
  return {
    status: outcome?.hasArrived ? 'arrived' : hasFailed ? 'failed' : 'loading',
    isAskedAgain: outcome?.attempt !== attempt,
    tryAgain: () => setAttempt((attempts) => attempts + 1),
  };
};
