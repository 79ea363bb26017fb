import { path, type Segment } from './path';

export const COUNTRIES = 'countries';
export const UPLOADED_SESSIONS = ({ uuid }: { uuid: Segment }) => path`pods/${uuid}/sessions/uploaded`;
export const POD_LOGS = 'podlogs';
export const ACTIVE_TRAINING_PLAN = 'trainingplans/active';
