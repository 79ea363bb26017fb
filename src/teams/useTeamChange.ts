import { useRef, useState } from 'react';
import { showAlert } from '@/common/alerts/alertUtil';
import { saveOrShowError } from '@/common/alerts/saveOrShowError';
import { showSaveFailure } from '@/common/alerts/showSaveFailure';
import { useIsShown } from '@/common/screens/useIsShown';
import { useUntilShown } from '@/common/screens/useUntilShown';
import { router } from '@/core/router/router';
import type { AppThunk } from '@/core/store/AppThunk';
import { useAppDispatch } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { checkIfGoneOnServer } from './loadTeams';
import { selectIsSquadGone } from './teamsSlice';

interface SaveOptions {
  /** The squad that is changed. If it was deleted, its own screen already says so. */
  squadId?: number;
  /** True when the screen is about something else, such as players who are moved to this squad. */
  isDestination?: boolean;
  /** The message for a failure, where the usual one about saving does not fit. */
  failure?: string;
}

/** Reports a failed save. A deleted squad is reported instead, unless the screen already says so. */
const showError =
  ({ squadId, isDestination, failure }: SaveOptions, scene: string | undefined): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (squadId === undefined || !(await dispatch(checkIfGoneOnServer(selectIsSquadGone(squadId))))) {
      showSaveFailure(failure);
    } else if (isDestination || router.currentScene() !== scene) {
      showAlert(translate('error.Error'), translate('common.This squad is no longer available'));
    }
  };

/**
 * For screens that save a change to a team and then open another screen. `save` resolves to true when the
 * change is saved and the screen is shown. While a save is running, another call does nothing.
 */
export const useTeamChange = () => {
  const dispatch = useAppDispatch();
  const untilShown = useUntilShown();
  const isShown = useIsShown();
  const [isSaving, setIsSaving] = useState(false);
  const isBusy = useRef(false);

  const save = async (change: AppThunk<Promise<boolean>>, options: SaveOptions = {}) => {
    if (isBusy.current) {
      return false;
    }
    isBusy.current = true;
    setIsSaving(true);
    const scene = router.currentScene();
    const isSaved = await dispatch(saveOrShowError(change, () => dispatch(showError(options, scene))));
    isBusy.current = false;
    setIsSaving(false);
    if (isSaved) {
      await untilShown();
    }
    return isSaved && isShown();
  };

  return { isSaving, save };
};
