import { endpoint } from './endpoint';

export const COUNTRIES = 'countries';
export const UPLOADED_SESSIONS = endpoint('pods/:uuid/sessions/uploaded');
export const POD_LOGS = 'podlogs';
export const ACTIVE_TRAINING_PLAN = 'trainingplans/active';
export const USER_INACTIVE = 'user/inactive';
