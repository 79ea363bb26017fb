import type * as v from 'valibot';
import type { CalendarWorkout } from '@/calendar/CalendarWorkout';
import type { ActiveTrainingPlan } from '@/training/plans/TrainingPlan';
import { getDaysOfWeek, getIsoDaysFromWeekDays } from '@/training/plans/weekDays';
import { managedPlayer } from './data/accounts';
import { type Plan, trainingPlans } from './data/trainingPlans';
import { perServer, type ServerState } from './ServerState';
import { hasSeason } from './season/athletes';
import { DAY_MS, dayStartOf, WEEK_MS, wallClock } from './season/clock';

/** The Monday of a day's week. Days are counted from 1 January 1970, which was a Thursday. */
const mondayOf = (day: number) => Math.floor((day + 3 * DAY_MS) / WEEK_MS) * WEEK_MS - 3 * DAY_MS;
const today = () => dayStartOf(wallClock());

interface ScheduledWorkout {
  trainingPlanWorkoutID: number;
  vendorWorkoutID: string | number;
  day: number;
  completed: boolean;
}

/** A plan that a player has started, with its workouts on the player's days. */
interface PlanRun {
  trainingPlanID: number;
  plan: Plan;
  /** The weekdays of the workouts in ascending order, with 1 for Monday. */
  isoDays: readonly number[];
  firstMonday: number;
  workouts: ScheduledWorkout[];
}

const dayOfWorkout = ({ isoDays, firstMonday, plan }: Omit<PlanRun, 'workouts'>, workoutIndex: number) => {
  const week = Math.floor(workoutIndex / plan.workoutsPerWeek);
  const isoDay = isoDays[workoutIndex % plan.workoutsPerWeek] ?? 1;
  return firstMonday + week * WEEK_MS + (isoDay - 1) * DAY_MS;
};

/** The plans that one player has followed. Past and completed workouts of an ended plan stay in the calendar. */
class PlayerPlans {
  private runs: PlanRun[] = [];
  private current: PlanRun | null = null;
  private lastId = 0;

  constructor(private readonly playerId: number) {
    const [plan] = trainingPlans;
    // Players whom a coach's team account manages have no training plans.
    if (hasSeason(playerId) && playerId !== managedPlayer.playerId && plan) {
      // The plan is in its second week, with a workout today.
      const isoToday = (today() - mondayOf(today())) / DAY_MS;
      const isoDays = [0, 2, 4].map((daysLater) => ((isoToday + daysLater) % 7) + 1);
      this.begin(plan, isoDays, mondayOf(today()) - WEEK_MS);
      for (const workout of this.current?.workouts ?? []) {
        workout.completed = workout.day < today();
      }
    }
  }

  private newId() {
    this.lastId += 1;
    return this.playerId * 1000 + this.lastId;
  }

  private begin(plan: Plan, isoDays: readonly number[], firstMonday: number) {
    const run = {
      trainingPlanID: this.newId(),
      plan,
      isoDays: [...isoDays].sort((a, b) => a - b),
      firstMonday,
    };
    const workouts = plan.workouts.map(({ id }, index) => ({
      trainingPlanWorkoutID: this.newId(),
      vendorWorkoutID: id,
      day: dayOfWorkout(run, index),
      completed: false,
    }));
    this.current = { ...run, workouts };
    this.runs.push(this.current);
  }

  /** Starts a plan this week if none of its weekdays has passed yet, else next week. */
  start(plan: Plan, weekDays: readonly string[]) {
    this.end();
    const isoDays = getIsoDaysFromWeekDays(weekDays);
    const thisMonday = mondayOf(today());
    const isLate = thisMonday + (Math.min(...isoDays) - 1) * DAY_MS < today();
    this.begin(plan, isoDays, isLate ? thisMonday + WEEK_MS : thisMonday);
  }

  /** Moves the workouts to other weekdays, from next week on. False if the player no longer follows the plan. */
  move(plan: Plan, weekDays: readonly string[]) {
    const run = this.current;
    if (run?.plan !== plan) {
      return false;
    }
    run.isoDays = getIsoDaysFromWeekDays(weekDays).sort((a, b) => a - b);
    const nextMonday = mondayOf(today()) + WEEK_MS;
    run.workouts.forEach((workout, index) => {
      workout.day = workout.day < nextMonday ? workout.day : dayOfWorkout(run, index);
    });
    return true;
  }

  end() {
    if (this.current) {
      this.current.workouts = this.current.workouts.filter(
        ({ day, completed }) => day < today() || completed,
      );
      this.current = null;
    }
  }

  /** Moves the current plan into the past, as if its last week had just ended. */
  expireCurrentPlan() {
    const run = this.current;
    if (run) {
      const remainingMs = run.firstMonday + run.plan.numberOfWeeks * WEEK_MS - mondayOf(today());
      run.firstMonday -= remainingMs;
      for (const workout of run.workouts) {
        workout.day -= remainingMs;
      }
    }
  }

  complete(trainingPlanWorkoutID: number) {
    const workout = this.runs
      .flatMap(({ workouts }) => workouts)
      .find((candidate) => candidate.trainingPlanWorkoutID === trainingPlanWorkoutID);
    if (workout) {
      workout.completed = true;
    }
    return workout;
  }

  active(): v.InferInput<typeof ActiveTrainingPlan> | null {
    if (!this.current) {
      return null;
    }
    const { trainingPlanID, plan, isoDays, firstMonday } = this.current;
    const { id, ...trainingPlan } = plan;
    const names = getDaysOfWeek().map(({ name }) => name);
    const week = Math.floor((today() - firstMonday) / WEEK_MS) + 1;
    return {
      isActive: true,
      isPlanPastEndDate: week > plan.numberOfWeeks,
      trainingPlanID,
      vendorTrainingPlanID: id,
      weekDays: isoDays.map((day) => names[day - 1] ?? ''),
      currentWeek: Math.max(1, week),
      trainingPlan,
    };
  }

  workoutsBetween(from: number, to: number) {
    return this.runs.flatMap(({ trainingPlanID, plan, workouts }) =>
      workouts
        .filter(({ day }) => day >= from && day <= to)
        .map((workout): v.InferInput<typeof CalendarWorkout> & { day: number } => ({
          ...workout,
          trainingPlanID,
          vendorTrainingPlanID: plan.id,
        })),
    );
  }
}

const plansOf = perServer(() => new Map<number, PlayerPlans>());

export const trainingPlansOf = (state: ServerState, playerId: number) => {
  const allPlans = plansOf(state);
  const plans = allPlans.get(playerId) ?? new PlayerPlans(playerId);
  allPlans.set(playerId, plans);
  return plans;
};
