import { endpoint } from './endpoint';

export const COUNTRIES = 'countries';
export const UPLOADED_SESSIONS = endpoint('pods/:uuid/sessions/uploaded');
export const POD_LOGS = 'podlogs';
export const TRAINING_PLANS = 'trainingplans';
export const ACTIVE_TRAINING_PLAN = 'trainingplans/active';
/** By the plan's name in the catalogue. */
export const TRAINING_PLAN_SCHEDULE = endpoint('trainingplans/vendor/:trainingPlanVendorId/schedule');
export const TRAINING_PLAN_END = endpoint('trainingplans/:trainingPlanId/end');
export const TRAINING_PLAN_WORKOUT_COMPLETED = endpoint('trainingplans/workouts/:workoutId/completed');
export const USER_INACTIVE = 'user/inactive';
export const OWNED_LIVE_DEVICES = 'livedevices/owned';
