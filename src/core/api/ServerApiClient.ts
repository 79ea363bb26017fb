import type { Api, Requests } from './Api';
import * as paths from './endpoints';

/*
 * Requests whose paths are assumptions, which only the maker can confirm. A client made by `buildApi` neither reads
 * the cache on the phone nor shows toasts.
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
  /** True when the player has completed the plan, false when they stop it early. */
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
    // A plan can be ended only once.
    return this.requests.put(paths.TRAINING_PLAN_END(request), request.endTrainingPlanRequest, {
      retryPolicy: 'repeatUntilGone',
    });
  }

  markWorkoutCompleted({ workoutId }: { workoutId: string }) {
    return this.requests.put(paths.TRAINING_PLAN_WORKOUT_COMPLETED({ workoutId }));
  }
}

export class UserAccountApi {
  constructor(private readonly requests: Requests) {}

  /** Deactivates the session's account. The server deletes its data within 30 days. */
  setUserInActive() {
    return this.requests.put(paths.USER_INACTIVE);
  }
}

/** Creates one of the clients above. Its requests are sent in the session that `api` belongs to. */
export const buildApi = <Client>(ApiClass: new (requests: Requests) => Client, api: Api) =>
  new ApiClass(api.direct);
