import { createAction } from '@reduxjs/toolkit';
import type { LatestSessionInfo } from './LatestSessionInfo';

export const LATEST_SESSION_RECEIVED = createAction<LatestSessionInfo>('LATEST_SESSION_RECEIVED');
export const LATEST_SESSION_FAILED = createAction('LATEST_SESSION_FAILED');
