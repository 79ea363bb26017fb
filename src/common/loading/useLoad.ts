import { useEffect, useState } from 'react';
import type { DeletableResult } from '@/core/api/answers/loadDeletable';
import { useNetworkChange } from '@/core/connectivity/useNetworkChange';
import type { AppThunk } from '@/core/store/AppThunk';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { type LoadOutcome, runLoad } from './runLoad';

type Argument = string | number | boolean | null;

export interface Load {
  status: 'loading' | 'arrived' | 'failed';
  /** True while the load runs again. Content that has already arrived stays on the screen. */
  isReloading?: boolean;
  /** True if the server no longer has the content. What has already arrived stays on the screen all the same. */
  isGone?: boolean;
  tryAgain: () => void;
}

/**
 * For a view that shows one part of the loaded content. If that part is missing, perhaps because the server sent
 * damaged data, the load counts as failed.
 */
export const failIfMissing = (load: Load, isThere: boolean): Load =>
  load.status === 'arrived' && !isThere ? { ...load, status: load.isReloading ? 'loading' : 'failed' } : load;

interface Outcome extends LoadOutcome {
  /** The user and the arguments that this outcome is for. */
  call: string;
  /** The number of times that the load had been started again. */
  attempt: number;
}

/** Content that has arrived stays, even if loading it again fails. */
const outcomeAfter = (before: Outcome | null, latest: Outcome): Outcome =>
  before?.call === latest.call && before.hasArrived ? { ...latest, hasArrived: true } : latest;

/**
 * Runs a load now, and again when an argument or the user changes: `useLoad(loadCardsForDay, playerId, day)`. If it
 * failed or was answered from the cache on the phone, it runs again when the network comes or goes.
 */
export const useLoad = <Arguments extends readonly Argument[]>(
  load: (...args: Arguments) => AppThunk<Promise<DeletableResult>>,
  ...args: Arguments
): Load => {
  const dispatch = useAppDispatch();
  const userId = useAppSelector(({ userData }) => userData.userId);
  const [attempt, setAttempt] = useState(0);
  const [latest, setLatest] = useState<Outcome | null>(null);
  // Compared as text, since each render passes a new list of arguments.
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

  // After a change of arguments, the latest outcome is still that of the old ones.
  const outcome = latest?.call === call ? latest : null;
  const needsReload = outcome?.needsReload === true;
  const tryAgain = () => setAttempt((attempts) => attempts + 1);
  useNetworkChange(() => {
    if (needsReload) {
      tryAgain();
    }
  });

  const isRunning = outcome?.attempt !== attempt;
  const statusWithoutContent = isRunning ? 'loading' : 'failed';
  return {
    status: outcome?.hasArrived ? 'arrived' : statusWithoutContent,
    isReloading: isRunning,
    isGone: outcome?.isGone,
    tryAgain,
  };
};
