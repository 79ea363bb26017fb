import * as v from 'valibot';
import { AppEventBus, TOAST } from '@/core/events/AppEventBus';
import { failureOf } from './RequestFailure';

const TOAST_MS = 2000;

const Refusal = v.object({ message: v.string() });

/** Shows the server's message of a 403 in a toast, and rejects like the request. */
export const withForbiddenToast = <Answer>(answer: Promise<Answer>): Promise<Answer> =>
  answer.catch((error: unknown) => {
    const { kind, response } = failureOf(error);
    const refusal = kind === 'refused' && response?.status === 403 ? response.data : undefined;
    if (v.is(Refusal, refusal) && refusal.message) {
      AppEventBus.emit(TOAST, { toastText: refusal.message, duration: TOAST_MS });
    }
    throw error;
  });
