import type { RootState } from '@/app/rootReducer';
import { dayCardsOf, type SquadDayCard } from '@/calendar/DayCards';
import { loadCardsForDay } from '@/calendar/days';
import type { Api } from '@/core/api/Api';
import { isGone } from '@/core/api/answers/RequestFailure';
import { readAnswer } from '@/core/api/answers/readAnswer';
import { createOnce, LOOK_UP_OPTIONS } from '@/core/api/changes/createOnce';
import { sendChange } from '@/core/api/changes/sendChange';
import {
  CREATE_SQUAD_SESSION_FILTER,
  DAY_CARDS,
  DELETE_SQUAD_SESSION_FILTER,
  UPDATE_SQUAD_SESSION_FILTER,
  VALIDATE_SQUAD_SESSION_FILTER,
} from '@/core/api/endpoints';
import { logError } from '@/core/log';
import type { AppThunk } from '@/core/store/AppThunk';
import { dayRange, timestampToMillis } from '@/core/time/time';
import { coachSessionFilterOf, type SquadSessionFormValues, timestampsOf } from './squadSessionForm';

export interface SquadDay {
  squadId: number;
  /** Unix seconds. */
  dayStartTimestamp: number;
}

/**
 * Changes the filters of a day. With a filter, the coach selects the hours of a match or a training. Resolves
 * to true when the server has saved the change and the day is loaded again.
 */
const changeDay =
  (
    { dayStartTimestamp }: SquadDay,
    send: (api: Api, state: RootState) => Promise<unknown>,
  ): AppThunk<Promise<boolean>> =>
  (dispatch, getState) => {
    const day = timestampToMillis(dayStartTimestamp);
    return dispatch(
      sendChange(
        (api) => send(api, getState()),
        () => loadCardsForDay(getState().userData.playerId ?? 0, day),
        { subject: 'sessions', ...dayRange(day) },
      ),
    );
  };

type CoachSessionFilter = ReturnType<typeof coachSessionFilterOf>;

const hasHoursOf = (card: SquadDayCard, { timestampStart, timestampEnd }: CoachSessionFilter) =>
  card.filterTimestampStart === timestampToMillis(timestampStart) &&
  card.filterTimestampEnd === timestampToMillis(timestampEnd);

const knownCards = ({ calendar }: RootState, { dayStartTimestamp }: SquadDay) =>
  calendar.dayCards[timestampToMillis(dayStartTimestamp)]?.squadDayCards ?? [];

/** Loads the squad's cards of the day from the server, without using the phone's cache. */
const fetchCards = async (
  api: Api,
  { userData: { playerId } }: RootState,
  { squadId, dayStartTimestamp }: SquadDay,
) => {
  const path = DAY_CARDS({ playerId: playerId ?? 0, dayStartUnixTimestamp: dayStartTimestamp });
  const { bundle } = readAnswer(
    dayCardsOf(timestampToMillis(dayStartTimestamp)),
    await api.direct.get(path, LOOK_UP_OPTIONS),
  );
  return bundle.squadDayCards.filter((card) => card.squadId === squadId);
};

/** Adds a filter to the day. Filters have no name, so one whose answer was lost is recognised by its hours. */
const createFilter = (api: Api, state: RootState, day: SquadDay, filter: CoachSessionFilter) => {
  const path = CREATE_SQUAD_SESSION_FILTER({ ...day });
  const before = knownCards(state, day).map((card) => card.coachSessionFilterId);
  return createOnce({
    key: `${path} ${JSON.stringify(filter)}`,
    create: () => api.post(path, filter, { expectsData: true }),
    findCreated: async () =>
      (await fetchCards(api, state, day)).find(
        (card) => hasHoursOf(card, filter) && !before.includes(card.coachSessionFilterId),
      ),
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
    if (!coachSessionFilterId) {
      return createFilter(api, state, day, filter);
    }
    return api.patch(UPDATE_SQUAD_SESSION_FILTER({ ...day, coachSessionFilterId }), filter, {
      expectsData: true,
    });
  });

export const deleteSquadSessionFilter = (day: SquadDay, coachSessionFilterId: number) =>
  changeDay(day, (api) =>
    api.delete(DELETE_SQUAD_SESSION_FILTER({ ...day, coachSessionFilterId }), { expectsData: true }),
  );

/** Checks whether a session of the squad began in these hours. 'unknown' means that this is unclear. */
export const validateFilter =
  (day: SquadDay, values: SquadSessionFormValues): AppThunk<Promise<'valid' | 'empty' | 'unknown'>> =>
  async (_dispatch, _getState, { api }) => {
    try {
      await api.readByPost(VALIDATE_SQUAD_SESSION_FILTER, {
        ...day,
        ...timestampsOf(day.dayStartTimestamp, values),
      });
      return 'valid';
    } catch (error) {
      logError(error);
      return isGone(error) ? 'empty' : 'unknown';
    }
  };
