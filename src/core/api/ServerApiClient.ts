import type { Api, Requests } from './Api';
import * as paths from './endpoints';

/*
 * The operations that have no path in the endpoint catalogue. They carry the common headers, but neither
 * answer from the offline store nor show toasts.
 */

export class CountriesApi {
  constructor(private readonly requests: Requests) {}

  getCountries() {
    return this.requests.get(paths.COUNTRIES);
  }
}

export class PodApi {
  constructor(private readonly requests: Requests) {}

  getAllUploadedSessionsByUuid({ uuid }: { uuid: string }) {
    return this.requests.get(paths.UPLOADED_SESSIONS({ uuid }));
  }
}

export interface PodLogRequest {
  uuid: string;
  content: Readonly<Record<string, unknown>>;
}

export class PodlogsApi {
  constructor(private readonly requests: Requests) {}

  storePodLog({ podLogRequest }: { podLogRequest: PodLogRequest }) {
    return this.requests.post(paths.POD_LOGS, podLogRequest);
  }
}

/** The days on which a plan's workouts take place, by their English names. */
interface WorkoutDaysRequest {
  weekDays: readonly string[];
  utcOffsetSeconds: number;
}

interface EndTrainingPlanRequest {
  utcOffsetSeconds: number;
  /** The plan was followed to its end. */
  completePlan: boolean;
}

export class TrainingplansApi {
  constructor(private readonly requests: Requests) {}

  getTrainingPlans() {
    return this.requests.get(paths.TRAINING_PLANS);
  }

  getActiveTrainingPlan({ utcOffsetSeconds }: { utcOffsetSeconds: number }) {
    return this.requests.get(paths.ACTIVE_TRAINING_PLAN, { params: { utcOffsetSeconds } });
  }

  scheduleTrainingPlan(request: {
    trainingPlanVendorId: string;
    scheduleTrainingPlanRequest: WorkoutDaysRequest;
  }) {
    return this.requests.post(paths.TRAINING_PLAN_SCHEDULE(request), request.scheduleTrainingPlanRequest);
  }

  updateWorkoutsSchedule(request: {
    trainingPlanVendorId: string;
    updateWorkoutScheduleRequest: WorkoutDaysRequest;
  }) {
    return this.requests.put(paths.TRAINING_PLAN_SCHEDULE(request), request.updateWorkoutScheduleRequest);
  }

  endTrainingPlan(request: { trainingPlanId: string; endTrainingPlanRequest: EndTrainingPlanRequest }) {
    // A plan that has ended can't be ended again.
    return this.requests.put(paths.TRAINING_PLAN_END(request), request.endTrainingPlanRequest, {
      whenLost: 'repeatUntilGone',
    });
  }

  markWorkoutCompleted({ workoutId }: { workoutId: string }) {
    return this.requests.put(paths.TRAINING_PLAN_WORKOUT_COMPLETED({ workoutId }));
  }
}

export class UserAccountApi {
  constructor(private readonly requests: Requests) {}

  /** The account of the session; its data goes in the days after. */
  setUserInActive() {
    return this.requests.put(paths.USER_INACTIVE);
  }
}

/** An instance for one operation, in the session of the thunk that asks. */
export const buildApi = <Client>(ApiClass: new (requests: Requests) => Client, api: Api) =>
  new ApiClass(api.plain);
