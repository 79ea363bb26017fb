import { useEffect, useRef, useState } from 'react';
import { saveOrTell } from '@/common/alerts/saveOrTell';
import type { AppThunk } from '@/core/store/AppThunk';
import { useAppDispatch } from '@/core/store/hooks';

/**
 * For a screen that changes a team and then leads on. `save` resolves to true when the change is made and the
 * screen still shows; a second tap meanwhile does nothing.
 */
export const useTeamChange = () => {
  const dispatch = useAppDispatch();
  const [isSaving, setIsSaving] = useState(false);
  const screen = useRef({ isShown: true, isSaving: false });
  useEffect(() => {
    const { current } = screen;
    current.isShown = true;
    return () => {
      current.isShown = false;
    };
  }, []);

  const save = async (change: AppThunk<Promise<boolean>>) => {
    const { current } = screen;
    if (current.isSaving) {
      return false;
    }
    current.isSaving = true;
    setIsSaving(true);
    const isSaved = await dispatch(saveOrTell(change));
    current.isSaving = false;
    setIsSaving(false);
    return isSaved && current.isShown;
  };

  return { isSaving, save };
};
