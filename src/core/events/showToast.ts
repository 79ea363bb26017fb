import { AppEventBus, TOAST } from './AppEventBus';

/** `duration` in milliseconds. */
export const showToast = (toastText: string, duration = 2000) =>
  AppEventBus.emit(TOAST, { toastText, duration });
