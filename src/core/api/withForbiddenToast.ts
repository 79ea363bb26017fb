import { AppEventBus, TOAST } from '@/core/events/AppEventBus';
import { isRecord } from '@/core/isRecord';
import { failureOf } from './RequestFailure';

const TOAST_MS = 2000;

const messageOf = (data: unknown) => (isRecord(data) && typeof data.message === 'string' ? data.message : '');

/** Shows the server's own words for what the user may not do; the failure goes on to the caller. */
export const withForbiddenToast = <Answer>(answer: Promise<Answer>): Promise<Answer> =>
  answer.catch((error: unknown) => {
    const { kind, response } = failureOf(error);
    const message = kind === 'refused' && response?.status === 403 ? messageOf(response.data) : '';
    if (message) {
      AppEventBus.emit(TOAST, { toastText: message, duration: TOAST_MS });
    }
    throw error;
  });
