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
  /** The squad that is changed. If the save fails because it was deleted, the user is told so. */
  squadId?: number;
  /** True for a screen that does not say by itself that the squad is gone, because it is about something else. */
  needsGoneAlert?: boolean;
  /** The message for a failure, where the usual one about saving does not fit. */
  failure?: string;
}

/** Says why a save has failed. `scene` is the one in which it began. */
const showError =
  ({ squadId, needsGoneAlert, failure }: SaveOptions, scene: string | undefined): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isSquadGone =
      squadId !== undefined && (await dispatch(checkIfGoneOnServer(selectIsSquadGone(squadId))));
    if (!isSquadGone) {
      showSaveFailure(failure);
    } else if (needsGoneAlert || router.currentScene() !== scene) {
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
  // Unlike the state, this also stops a second tap that comes before the next render.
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
