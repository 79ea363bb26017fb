import { createAction } from '@reduxjs/toolkit';
import type { AppNotification } from './reducer';

export const APP_NOTIFICATION_RECEIVED = createAction<AppNotification>('APP_NOTIFICATION_RECEIVED');
