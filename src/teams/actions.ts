import { createAction } from '@reduxjs/toolkit';
import type { TeamsState } from './reducer';

export const TEAMS_RECEIVED = createAction<TeamsState>('TEAMS_RECEIVED');
