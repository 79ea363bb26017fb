import * as v from 'valibot';
import { showToast } from '@/core/events/showToast';
import { failureOf } from './answers/RequestFailure';
import { readableMessage } from './answers/serverErrors';

const Refusal = v.object({ message: v.string() });

/** Shows the server's message of a 403 in a toast if it is meant for users, and rejects like the request. */
export const withForbiddenToast = <Answer>(answer: Promise<Answer>): Promise<Answer> =>
  answer.catch((error: unknown) => {
    const { kind, response } = failureOf(error);
    const refusal = kind === 'refused' && response?.status === 403 ? response.data : undefined;
    const toastText = v.is(Refusal, refusal) && readableMessage(refusal.message);
    if (toastText) {
      showToast(toastText);
    }
    throw error;
  });
