import { SQUAD_SELECTED } from '@/calendar/calendarSlice';
import { PERSONAL_SQUAD_ID } from '@/calendar/SessionTypes';
import type { AppThunk } from '@/core/store/AppThunk';
import { translate } from '@/i18n/translate';

/** Selects the user's own calendar for planning, unless a coach has already selected a squad. */
export const chooseOwnCalendar = (): AppThunk => (dispatch, getState) => {
  if (getState().calendar.selectedSquadId === null) {
    dispatch(SQUAD_SELECTED({ squadId: PERSONAL_SQUAD_ID, squadName: translate('common.Just For Me') }));
  }
};
