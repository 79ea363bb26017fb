import { useRef, useState } from 'react';
import { saveOrTell } from '@/common/alerts/saveOrTell';
import type { AppThunk } from '@/core/store/AppThunk';
import { useAppDispatch } from '@/core/store/hooks';

/**
 * For a switch whose changes are saved at once: what it shows, and how to change it. The latest wish holds until one is
 * refused; what was wished while a change was on its way is sent after it.
 */
export const useSavedSwitch = (
  saved: boolean,
  save: (value: boolean) => AppThunk<Promise<boolean>>,
): [boolean, (value: boolean) => Promise<void>] => {
  const dispatch = useAppDispatch();
  const [wish, setWish] = useState<boolean | null>(null);
  const latest = useRef<boolean | null>(null);

  const change = async (value: boolean) => {
    const isSending = latest.current !== null;
    latest.current = value;
    setWish(value);
    if (isSending) return;
    let sent: boolean;
    let isSaved: boolean;
    do {
      sent = latest.current;
      isSaved = await dispatch(saveOrTell(save(sent)));
    } while (isSaved && latest.current !== sent);
    latest.current = null;
    setWish(null);
  };
  return [wish ?? saved, change];
};
