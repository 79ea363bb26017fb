import { useRef, useState } from 'react';
import { saveOrShowError } from '@/common/alerts/saveOrShowError';
import type { AppThunk } from '@/core/store/AppThunk';
import { useAppDispatch } from '@/core/store/hooks';

/**
 * The value and setter of a switch that saves each change at once. It shows the user's latest choice and sends a
 * choice made during a save afterwards. If a save fails, it shows the saved value again.
 */
export const useSavedSwitch = (
  saved: boolean,
  save: (value: boolean) => AppThunk<Promise<boolean>>,
): [boolean, (value: boolean) => Promise<void>] => {
  const dispatch = useAppDispatch();
  const [pendingValue, setPendingValue] = useState<boolean | null>(null);
  const latest = useRef<boolean | null>(null);

  const change = async (value: boolean) => {
    const isSending = latest.current !== null;
    latest.current = value;
    setPendingValue(value);
    if (isSending) return;
    let sent: boolean;
    let isSaved: boolean;
    do {
      sent = latest.current;
      isSaved = await dispatch(saveOrShowError(save(sent)));
    } while (isSaved && latest.current !== sent);
    latest.current = null;
    setPendingValue(null);
  };
  return [pendingValue ?? saved, change];
};
