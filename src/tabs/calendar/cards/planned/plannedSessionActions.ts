import { CHANGE_PLANNED_SESSION_TYPE, PLANS_GIVEN_UP } from '@/calendar/calendarSlice';
import type { PlannedSession } from '@/calendar/DayCards';
import { deletePlannedSession } from '@/calendar/deleteSession';
import { isGame, SessionTypes } from '@/calendar/SessionTypes';
import { savePlannedSessionDays } from '@/calendar/schedule/savePlannedSessionDays';
import { whilePlansChange } from '@/calendar/schedule/whilePlansChange';
import { askToDeleteSession } from '@/common/alerts/askToDeleteSession';
import { ensureChangesAllowed } from '@/common/alerts/ensureChangesAllowed';
import { ensureOnline } from '@/common/alerts/ensureOnline';
import { showMoreOptions } from '@/common/alerts/showMoreOptions';
import { showSaveFailure } from '@/common/alerts/showSaveFailure';
import Analytics from '@/core/analytics/Analytics';
import { screens } from '@/core/analytics/screens';
import { router } from '@/core/router/router';
import type { AppThunk } from '@/core/store/AppThunk';
import { getToday } from '@/core/time/time';
import { translate } from '@/i18n/translate';
import { refreshFirstAdvice } from '@/training/editorials/refreshFirstAdvice';

const track = (label: string) => Analytics.trackEvent(screens.SessionCard, label);

export const goToPreMatchSetup = (plannedSession: PlannedSession) => {
  if (ensureOnline()) {
    track('Pre-match setup: Add more details pressed');
    router.open('plannedSessionSetup', { plannedSession });
  }
};

/** Turns a training into a match, or a match into a training. */
const changeSessionType =
  (session: PlannedSession): AppThunk<Promise<void>> =>
  async (dispatch, getState, { api }) => {
    const { playerId } = getState().userData;
    if (playerId === null || !dispatch(ensureChangesAllowed())) {
      return;
    }
    const sessionType = isGame(session) ? SessionTypes.training : SessionTypes.game;
    dispatch(CHANGE_PLANNED_SESSION_TYPE({ ...session, sessionType }));
    const { unsavedPlans } = getState().calendar;
    const isSaved = await dispatch(whilePlansChange(savePlannedSessionDays(playerId)));
    if (!isSaved && !api.signal.aborted) {
      dispatch(PLANS_GIVEN_UP(unsavedPlans));
      showSaveFailure();
    }
  };

const removePlannedSession =
  (session: PlannedSession): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { playerId } = getState().userData;
    if (playerId === null || !dispatch(ensureChangesAllowed())) {
      return;
    }
    track('Delete PlannedSession pressed');
    const isWanted = await askToDeleteSession(
      translate(
        'sharedPlannedSessionCardFunctions.This action will remove this planned session from your calendar',
      ),
      { cancelable: true },
    );
    if (!isWanted) {
      return;
    }
    if (await dispatch(whilePlansChange(deletePlannedSession(session)))) {
      dispatch(refreshFirstAdvice());
    }
  };

/** Opens a menu of what the player can do with a planned session. */
export const showPlannedSessionOptions =
  (session: PlannedSession): AppThunk =>
  (dispatch) => {
    track('More Options Pressed');
    const edit = {
      text: translate('sharedPlannedSessionCardFunctions.Edit session details'),
      onPress: () => goToPreMatchSetup(session),
    };
    const otherType = translate(isGame(session) ? 'common.Training' : 'common.Game');
    const change = {
      text: translate('sharedPlannedSessionCardFunctions.Change to {{0}}', [otherType]),
      onPress: () => dispatch(changeSessionType(session)),
    };
    showMoreOptions([
      ...(isGame(session) && session.gameDetailsAdded ? [edit] : []),
      ...(session.time >= getToday() ? [change] : []),
      {
        text: translate('common.Delete session'),
        style: 'destructive',
        onPress: () => dispatch(removePlannedSession(session)),
      },
    ]);
  };
