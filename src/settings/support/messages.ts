import { sendChange } from '@/core/api/changes/sendChange';
import { SEND_FEEDBACK, SEND_SUPPORT } from '@/core/api/endpoints';

declare module '@/common/forms/Forms' {
  interface Forms {
    userFeedbackForm: { text: string };
    customerSupportForm: { text: string };
  }
}

/* Both functions resolve to true once the server has the text. A repeated request may deliver it twice. */

export const sendFeedback = (feedback: string) =>
  sendChange((api) => api.post(SEND_FEEDBACK, { feedback }, { retryPolicy: 'repeat' }));

export const sendSupport = (supportText: string) =>
  sendChange((api) => api.post(SEND_SUPPORT, { supportText }, { retryPolicy: 'repeat' }));
