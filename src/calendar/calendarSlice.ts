import { createAction, createReducer, isAnyOf } from '@reduxjs/toolkit';
import type { RootState } from '@/app/rootReducer';
import {
  addPlans,
  type Plans,
  plansOfSquad,
  removePlan,
  removePlans,
  removeUnchangedPlans,
} from '@/calendar/schedule/plans';
import { getToday, timestampToDayStart } from '@/core/time/time';
import { SYNC_FAILED, SYNC_SESSION_COMPLETE, SYNC_START, SYNC_SUCCESS } from '@/pod/podActions';
import { dayOfRecording } from '@/pod/RecordedSession';
import type { RecoveryTip } from './AdviceCard';
import type { DayCardBundle, DayCardsOfDate, NextMatchDays, PlannedSession } from './DayCards';
import type { SessionDay, SessionDaysInTimeFrame } from './SessionDay';
import { PERSONAL_SQUAD_ID, type PlannedType, SessionTypes } from './SessionTypes';
import type { TypesBySquad } from './typesBySquad';

interface DeletedSession {
  sessionId: number;
  /** Milliseconds, a wall-clock time stored as if it were UTC. */
  startTime: number;
}

interface RatedAdvice {
  sessionId: number;
  /** The title of the tip. */
  title: string | undefined;
  isHelpful: boolean;
}

/** The days of a request for the next plans, as day keys. */
interface PlansQuery {
  /** The first day that the request covered. */
  from: number;
  today: number;
}

interface ToggledDay {
  dayStart: number;
  sessionType: PlannedType;
  squadId: number;
}

/** Carries answers that arrived close together, the latest one last. */
export const ADD_SESSION_DAYS_TO_CALENDAR = createAction<SessionDaysInTimeFrame[]>(
  'ADD_SESSION_DAYS_TO_CALENDAR',
);
export const ADD_DAY_CARDS_TO_CALENDAR = createAction<DayCardsOfDate[]>('ADD_DAY_CARDS_TO_CALENDAR');
export const CLEAR_CALENDAR_SESSIONS = createAction('CLEAR_CALENDAR_SESSIONS');

// These three carry a day's key.
export const DAY_SELECTED = createAction<number>('DAY_SELECTED');
export const INITIAL_DATE_CHANGED = createAction<number>('INITIAL_DATE_CHANGED');
export const SET_SYNC_ANIMATION_COMPLETE = createAction<number>('SET_SYNC_ANIMATION_COMPLETE');

export const SQUAD_SELECTED = createAction<{ squadId: number; squadName: string }>('SQUAD_SELECTED');
export const RESET_SQUAD = createAction('RESET_SQUAD');
export const TOGGLE_SESSION_DAY = createAction<ToggledDay>('TOGGLE_SESSION_DAY');
/** Changes a planned session's type. Like any other change to the schedule, it still has to be saved. */
export const CHANGE_PLANNED_SESSION_TYPE = createAction<PlannedSession>('CHANGE_PLANNED_SESSION_TYPE');
/** Discards all unsaved plans. */
export const RESET_SESSION_DAYS = createAction('RESET_SESSION_DAYS');
/** Discards these unsaved plans, except those that the user has changed again since. */
export const PLANS_GIVEN_UP = createAction<Plans>('PLANS_GIVEN_UP');
/** Carries the plans that the server has saved. */
export const SCHEDULE_SAVED = createAction<Plans>('SCHEDULE_SAVED');
/** Carries plans that could not be saved. They are kept until the schedule is opened again. */
export const PLANS_POSTPONED = createAction<Plans>('PLANS_POSTPONED');
/**
 * Carries the id of the squad whose schedule was opened. Its postponed plans become unsaved plans again.
 */
export const SCHEDULE_OPENED = createAction<number>('SCHEDULE_OPENED');

export const SHOW_NEXT_MATCH_DAY = createAction<NextMatchDays & PlansQuery>('SHOW_NEXT_MATCH_DAY');
export const RESET_PLANNED_MATCH_DAYS = createAction('RESET_PLANNED_MATCH_DAYS');

/** The server has saved whether the player found a session's tip helpful. */
export const ADVICE_RATED = createAction<RatedAdvice>('ADVICE_RATED');

export const SESSION_DELETE_SUCCESS = createAction<DeletedSession>('sessionDeletedSuccessfully');
export const PLANNED_SESSION_DELETE_SUCCESS = createAction<PlannedSession>(
  'plannedSessionDeletedSuccessfully',
);
/**
 * Removes all workouts after today. The action carries today's key, since a reducer must not read the clock.
 */
export const CLEAR_FUTURE_TRAINING_PLAN_WORKOUTS = createAction(
  'CLEAR_FUTURE_TRAINING_PLAN_WORKOUTS',
  () => ({
    payload: getToday(),
  }),
);
export const TRAINING_PLAN_WORKOUT_COMPLETE_SUCCESS = createAction<{ workoutId: string }>(
  'TRAINING_PLAN_WORKOUT_COMPLETE_SUCCESS',
);

/** The loaded part of the user's calendar, by day key. */
export interface CalendarState {
  /** The day on which a kiosk's calendar opens for every visitor; null for today. */
  initialDate: number | null;
  sessionDays: Record<number, SessionDay>;
  /** Plans that the user has changed but not saved yet. */
  unsavedPlans: Plans;
  /** Plans that could not be saved. Only the schedule shows them, since the server does not have them. */
  postponedPlans: Plans;
  /** The days with a workout of the training plan. */
  trainingPlanWorkoutDays: Record<number, true>;
  dayCards: Record<number, DayCardBundle>;
  /** The day whose cards are shown. */
  selectedDayKey: number | null;
  /** The times of the planned matches that have been loaded, the earliest first. */
  nextPlannedMatchDays: number[];
  nextPlannedTrainingDays: number[];
  nextPlannedMatch: PlannedSession | null;
  /** Whether the next plans have loaded. Until then, an empty list doesn't mean that nothing is planned. */
  areNextPlansLoaded: boolean;
  /** The squad whose schedule is being changed; null if none was chosen. */
  selectedSquadId: number | null;
  selectedSquadName: string;
}

export const emptyCalendar: CalendarState = {
  initialDate: null,
  sessionDays: {},
  unsavedPlans: {},
  postponedPlans: {},
  trainingPlanWorkoutDays: {},
  dayCards: {},
  selectedDayKey: null,
  nextPlannedMatchDays: [],
  nextPlannedTrainingDays: [],
  nextPlannedMatch: null,
  areNextPlansLoaded: false,
  selectedSquadId: null,
  selectedSquadName: '',
};

const emptyDay = (dayStart: number): SessionDay => ({ dayStart, uploadedSessionTypes: '', squads: {} });

/** The squad whose schedule is being changed. Without a chosen squad, it is the user's own calendar. */
export const selectScheduledSquadId = ({ calendar }: Pick<RootState, 'calendar'>) =>
  calendar.selectedSquadId ?? PERSONAL_SQUAD_ID;

/** The types of a day's sessions by squad, including unsaved plans. */
export const typesBySquadOn = ({ sessionDays, unsavedPlans }: CalendarState, day: number): TypesBySquad => {
  const squads = sessionDays[day]?.squads ?? {};
  const unsaved = unsavedPlans[day];
  return unsaved ? { ...squads, ...unsaved } : squads;
};

/** The type that the calendar uses for a session of this type while it is only planned. */
const plannedTypeOf = (sessionType: number): PlannedType =>
  sessionType === SessionTypes.game ? SessionTypes.plannedGame : SessionTypes.plannedTraining;

/** A day with a played session can't be planned. For a squad's plan, the coach's own sessions don't count. */
const isPlayed = ({ [PERSONAL_SQUAD_ID]: own = [], ...others }: TypesBySquad, squadId: number) => {
  const types = squadId === PERSONAL_SQUAD_ID ? own : Object.values(others).flat();
  return types.includes(SessionTypes.game) || types.includes(SessionTypes.training);
};

/** Workouts don't count as sessions here, since they have marks of their own. */
const isEmpty = ({ trainingPlanWorkouts: _workouts, ...sessions }: DayCardBundle) =>
  Object.values(sessions).every(({ length }) => length === 0);

/** Removes a day without sessions, since the server doesn't list such days either. */
const removeEmptyDay = ({ sessionDays, dayCards }: CalendarState, day: number) => {
  const bundle = dayCards[day];
  if (!bundle || isEmpty(bundle)) {
    delete sessionDays[day];
  }
};

/** Returns the loaded days that an answer covers but doesn't list, or no days if the answer has no list. */
const findUnlistedDays = (
  loadedDays: Record<number, unknown>,
  { from, to }: SessionDaysInTimeFrame,
  days: readonly { dayStart: number }[] | undefined,
) => {
  const listed = days && new Set(days.map(({ dayStart }) => dayStart));
  return listed
    ? Object.keys(loadedDays)
        .map(Number)
        .filter((day) => day >= from && day < to && !listed.has(day))
    : [];
};

/** Whether the day still has to show the tick of a finished sync. */
export const hasTick = (day?: SessionDay) => Boolean(day?.isSyncComplete && !day.isAnimationComplete);

/**
 * Removes days that were cleared on another phone, so that the next save of the schedule doesn't plan them again.
 */
const removeUnlistedDays = (
  { sessionDays, trainingPlanWorkoutDays }: CalendarState,
  answer: SessionDaysInTimeFrame,
) => {
  for (const day of findUnlistedDays(sessionDays, answer, answer.hasGaps ? undefined : answer.sessionDays)) {
    if (!sessionDays[day]?.isSyncing && !hasTick(sessionDays[day])) {
      delete sessionDays[day];
    }
  }
  for (const day of findUnlistedDays(trainingPlanWorkoutDays, answer, answer.trainingPlanWorkoutDays)) {
    delete trainingPlanWorkoutDays[day];
  }
};

/**
 * Adds the first session that is planned from the day `from` on. Removes past plans, and those between `from`
 * and that session, since the server no longer has them.
 */
const withFirstPlan = (times: number[], { from, today }: PlansQuery, [first]: readonly PlannedSession[]) => {
  const isCancelled = (time: number) => time >= from && (!first || time < first.time);
  const isAhead = (time: number) => time >= today && !isCancelled(time);
  const ahead = times.every(isAhead) ? times : times.filter(isAhead);
  return first && !ahead.includes(first.time) ? [...ahead, first.time].sort((a, b) => a - b) : ahead;
};

const TIP_CARD: RecoveryTip['cardType'] = 1;

export const calendarReducer = createReducer(emptyCalendar, (builder) => {
  builder
    .addCase(ADD_SESSION_DAYS_TO_CALENDAR, (state, { payload }) => {
      for (const answer of payload) {
        const { sessionDays = [], trainingPlanWorkoutDays = [] } = answer;
        removeUnlistedDays(state, answer);
        // If the answer lists a day twice, its first entry counts.
        for (const day of [...sessionDays].reverse()) {
          const { isSyncing, isSyncComplete, isAnimationComplete } = state.sessionDays[day.dayStart] ?? {};
          state.sessionDays[day.dayStart] = { isSyncing, isSyncComplete, isAnimationComplete, ...day };
        }
        for (const { dayStart } of trainingPlanWorkoutDays) {
          state.trainingPlanWorkoutDays[dayStart] = true;
        }
      }
    })
    .addCase(ADD_DAY_CARDS_TO_CALENDAR, (state, { payload }) => {
      for (const { dayStart, bundle } of payload) {
        state.dayCards[dayStart] = bundle;
      }
    })
    .addCase(DAY_SELECTED, (state, { payload }) => {
      state.selectedDayKey = payload;
    })
    .addCase(INITIAL_DATE_CHANGED, (state, { payload }) => {
      state.initialDate = payload;
      state.selectedDayKey = payload;
    })
    .addCase(CLEAR_CALENDAR_SESSIONS, (state) => {
      state.sessionDays = {};
      state.dayCards = {};
    });

  builder
    .addCase(SQUAD_SELECTED, (state, { payload }) => {
      state.selectedSquadId = payload.squadId;
      state.selectedSquadName = payload.squadName;
    })
    .addCase(RESET_SQUAD, (state) => {
      state.selectedSquadId = null;
      state.selectedSquadName = '';
    })
    .addCase(TOGGLE_SESSION_DAY, (state, { payload: { dayStart, sessionType, squadId } }) => {
      const squads = typesBySquadOn(state, dayStart);
      if (!isPlayed(squads, squadId)) {
        const isPlanned = Boolean(squads[squadId]?.length);
        state.unsavedPlans[dayStart] = {
          ...state.unsavedPlans[dayStart],
          [squadId]: isPlanned ? [] : [sessionType],
        };
        removePlan(state.postponedPlans, dayStart, squadId);
      }
    })
    .addCase(CHANGE_PLANNED_SESSION_TYPE, (state, { payload: { time, sessionType } }) => {
      const day = timestampToDayStart(time);
      const { plannedGame, plannedTraining } = SessionTypes;
      const others = (typesBySquadOn(state, day)[PERSONAL_SQUAD_ID] ?? []).filter(
        (type) => type !== plannedGame && type !== plannedTraining,
      );
      state.unsavedPlans[day] = {
        ...state.unsavedPlans[day],
        [PERSONAL_SQUAD_ID]: [...others, plannedTypeOf(sessionType)],
      };
    })
    .addCase(RESET_SESSION_DAYS, (state) => {
      state.unsavedPlans = {};
    })
    .addCase(SCHEDULE_SAVED, (state, { payload }) => {
      for (const [key, squads] of Object.entries(payload)) {
        const day = Number(key);
        const before = state.sessionDays[day] ?? emptyDay(day);
        state.sessionDays[day] = { ...before, squads: { ...before.squads, ...squads } };
        // If plans remain on this day, the server's next answer brings them back.
        const isOnOtherDay = (time: number) => timestampToDayStart(time) !== day;
        state.nextPlannedMatchDays = state.nextPlannedMatchDays.filter(isOnOtherDay);
        state.nextPlannedTrainingDays = state.nextPlannedTrainingDays.filter(isOnOtherDay);
      }
      removeUnchangedPlans(state.unsavedPlans, payload);
      removePlans(state.postponedPlans, payload);
    })
    .addCase(PLANS_GIVEN_UP, (state, { payload }) => {
      removeUnchangedPlans(state.unsavedPlans, payload);
    })
    .addCase(PLANS_POSTPONED, (state, { payload }) => {
      addPlans(state.postponedPlans, payload);
    })
    .addCase(SCHEDULE_OPENED, (state, { payload }) => {
      const postponed = plansOfSquad(state.postponedPlans, payload);
      addPlans(state.unsavedPlans, postponed);
      removePlans(state.postponedPlans, postponed);
    });

  builder
    .addCase(SHOW_NEXT_MATCH_DAY, (state, { payload }) => {
      // An answer that begins at a later day doesn't say what is planned before that day.
      state.areNextPlansLoaded ||= payload.from <= payload.today;
      const matchDays = withFirstPlan(state.nextPlannedMatchDays, payload, payload.game);
      state.nextPlannedMatchDays = matchDays;
      state.nextPlannedTrainingDays = withFirstPlan(state.nextPlannedTrainingDays, payload, payload.training);
      const [match = null] = payload.game;
      const { nextPlannedMatch: knownMatch } = state;
      const isStillPlanned = knownMatch !== null && matchDays.includes(knownMatch.time);
      if (!isStillPlanned || match?.time === matchDays[0]) {
        state.nextPlannedMatch = match;
      }
    })
    .addCase(RESET_PLANNED_MATCH_DAYS, (state) => {
      state.nextPlannedMatchDays = [];
      state.nextPlannedTrainingDays = [];
      state.nextPlannedMatch = null;
      state.areNextPlansLoaded = false;
    });

  builder
    .addCase(SESSION_DELETE_SUCCESS, (state, { payload }) => {
      const day = timestampToDayStart(payload.startTime);
      const bundle = state.dayCards[day];
      if (bundle) {
        bundle.cards = bundle.cards.filter(({ sessionId }) => sessionId !== payload.sessionId);
      }
      const sessionDay = state.sessionDays[day];
      if (sessionDay) {
        // A tick that was not shown yet would keep the day, even if the server no longer lists it.
        sessionDay.isSyncComplete = false;
      }
      removeEmptyDay(state, day);
    })
    .addCase(PLANNED_SESSION_DELETE_SUCCESS, (state, { payload }) => {
      const { plannedSessionId, time, sessionType, squadId = PERSONAL_SQUAD_ID } = payload;
      const day = timestampToDayStart(time);
      const planned = state.sessionDays[day]?.squads[squadId] ?? [];
      const index = planned.indexOf(plannedTypeOf(sessionType));
      if (index !== -1) {
        planned.splice(index, 1);
      }
      const bundle = state.dayCards[day];
      const isOther = (session: { plannedSessionId: number }) =>
        session.plannedSessionId !== plannedSessionId;
      if (bundle) {
        bundle.plannedSessions = bundle.plannedSessions.filter(isOther);
        bundle.squadPlannedSessions = bundle.squadPlannedSessions.filter(isOther);
      }
      removeEmptyDay(state, day);
      state.nextPlannedMatchDays = state.nextPlannedMatchDays.filter((planned) => planned !== time);
      state.nextPlannedTrainingDays = state.nextPlannedTrainingDays.filter((planned) => planned !== time);
    })
    .addCase(CLEAR_FUTURE_TRAINING_PLAN_WORKOUTS, (state, { payload: lastDay }) => {
      for (const day of Object.keys(state.trainingPlanWorkoutDays).map(Number)) {
        if (day > lastDay) {
          delete state.trainingPlanWorkoutDays[day];
        }
      }
      for (const [day, bundle] of Object.entries(state.dayCards)) {
        if (Number(day) > lastDay) {
          bundle.trainingPlanWorkouts = [];
        }
      }
    })
    .addCase(ADVICE_RATED, ({ dayCards }, { payload: { sessionId, title, isHelpful } }) => {
      const sessions = Object.values(dayCards).flatMap(({ cards }) => cards);
      const rated = sessions.find((session) => session.sessionId === sessionId);
      for (const advice of rated?.adviceCards ?? []) {
        if (advice.cardType === TIP_CARD && advice.title === title) {
          advice.playerRating = isHelpful ? 1 : -1;
        }
      }
    })
    .addCase(TRAINING_PLAN_WORKOUT_COMPLETE_SUCCESS, ({ dayCards }, { payload }) => {
      for (const workout of Object.values(dayCards).flatMap((bundle) => bundle.trainingPlanWorkouts)) {
        if (workout.trainingPlanWorkoutID === payload.workoutId) {
          workout.completed = true;
        }
      }
    });

  builder
    .addCase(SYNC_START, ({ sessionDays }, { payload }) => {
      for (const day of payload.map(dayOfRecording)) {
        sessionDays[day] = { ...(sessionDays[day] ?? emptyDay(day)), isSyncing: true };
      }
    })
    .addCase(SYNC_SESSION_COMPLETE, ({ sessionDays }, { payload }) => {
      const day = sessionDays[dayOfRecording(payload.snapshot)];
      if (day) {
        const isUploaded = payload.sessionId !== -1;
        day.isSyncing = false;
        day.isSyncComplete = isUploaded;
        day.isAnimationComplete = !isUploaded;
      }
    })
    .addCase(SET_SYNC_ANIMATION_COMPLETE, ({ sessionDays }, { payload }) => {
      const day = sessionDays[payload];
      if (day) {
        day.isAnimationComplete = true;
      }
    })
    // Removes the spinners of sessions that the sync did not reach.
    .addMatcher(isAnyOf(SYNC_SUCCESS, SYNC_FAILED), ({ sessionDays }) => {
      for (const day of Object.values(sessionDays)) {
        if (day.isSyncing) {
          day.isSyncing = false;
        }
      }
    });
});
