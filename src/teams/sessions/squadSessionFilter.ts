import type { RootState } from '@/app/rootReducer';
import { dayCardsOf, type SquadDayCard } from '@/calendar/DayCards';
import type { Api } from '@/core/api/Api';
import { createOnce } from '@/core/api/createOnce';
import {
  CREATE_SQUAD_SESSION_FILTER,
  DAY_CARDS,
  DELETE_SQUAD_SESSION_FILTER,
  UPDATE_SQUAD_SESSION_FILTER,
  VALIDATE_SQUAD_SESSION_FILTER,
} from '@/core/api/endpoints';
import { failureOf, isRefused, type ServerAnswer } from '@/core/api/RequestFailure';
import { readAnswer } from '@/core/api/readAnswer';
import { sendChange } from '@/core/api/sendChange';
import { withBody } from '@/core/api/withBody';
import { logError } from '@/core/log';
import type { AppThunk } from '@/core/store/AppThunk';
import { timestampToMillis } from '@/core/time/time';
import { refreshSquadCards } from './refreshSquadCards';
import { coachSessionFilterOf, type SquadSessionFormValues, timestampsOf } from './squadSessionForm';

export interface SquadDay {
  squadId: number;
  /** Unix seconds. */
  dayStartTimestamp: number;
}

/** Changes the filters of a day and shows the day as it then is. Resolves to true when the server has the change. */
const changeDay =
  (
    { dayStartTimestamp }: SquadDay,
    send: (api: Api, state: RootState) => Promise<ServerAnswer>,
  ): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    if (!(await dispatch(sendChange((api) => withBody(send(api, getState())))))) {
      return false;
    }
    await dispatch(refreshSquadCards(dayStartTimestamp));
    return true;
  };

/** Adds a filter to the day, which has no name: its hours tell it from the others. */
const createFilter = (
  api: Api,
  { calendar, userData }: RootState,
  day: SquadDay,
  filter: ReturnType<typeof coachSessionFilterOf>,
) => {
  const path = CREATE_SQUAD_SESSION_FILTER({ ...day });
  const dayStart = timestampToMillis(day.dayStartTimestamp);
  const before = calendar.dayCards[dayStart]?.squadDayCards.map((card) => card.coachSessionFilterId) ?? [];
  const isNew = (card: SquadDayCard) =>
    card.squadId === day.squadId &&
    card.filterTimestampStart === timestampToMillis(filter.timestampStart) &&
    card.filterTimestampEnd === timestampToMillis(filter.timestampEnd) &&
    !before.includes(card.coachSessionFilterId);
  return createOnce(api, {
    key: `${path} ${JSON.stringify(filter)}`,
    create: () => withBody(api.post(path, filter)),
    findCreated: async () => {
      const cards = DAY_CARDS({
        playerId: userData.playerId ?? 0,
        dayStartUnixTimestamp: day.dayStartTimestamp,
      });
      const { bundle } = readAnswer(dayCardsOf(dayStart), await api.plain.get(cards));
      return bundle.squadDayCards.find(isNew);
    },
  });
};

/** Changes the filter of this id, or adds one to the day. */
export const setSquadSessionFilterDetails = (
  day: SquadDay,
  values: SquadSessionFormValues,
  coachSessionFilterId?: number,
) =>
  changeDay(day, (api, state) => {
    const filter = coachSessionFilterOf(day.dayStartTimestamp, values);
    return coachSessionFilterId
      ? api.patch(UPDATE_SQUAD_SESSION_FILTER({ ...day, coachSessionFilterId }), filter)
      : createFilter(api, state, day, filter);
  });

export const deleteSquadSessionFilter = (day: SquadDay, coachSessionFilterId: number) =>
  changeDay(day, (api) => api.delete(DELETE_SQUAD_SESSION_FILTER({ ...day, coachSessionFilterId })));

/** Whether any session of the squad began in these hours; 'unknown' when the server could not be asked. */
export const validateFilter =
  (day: SquadDay, values: SquadSessionFormValues): AppThunk<Promise<'valid' | 'empty' | 'unknown'>> =>
  async (_dispatch, _getState, { api }) => {
    try {
      await api.ask(VALIDATE_SQUAD_SESSION_FILTER, {
        ...day,
        ...timestampsOf(day.dayStartTimestamp, values),
      });
      return 'valid';
    } catch (error) {
      logError(error);
      // 403 says nothing about the sessions, only about the user or the way to the server.
      const isForbidden = failureOf(error).response?.status === 403;
      return isRefused(error) && !isForbidden ? 'empty' : 'unknown';
    }
  };
