import { SEND_FEEDBACK, SEND_SUPPORT } from '@/core/api/endpoints';
import { sendChange } from '@/core/api/sendChange';
import type { RequestOptions } from '@/core/api/transport';

declare module '@/common/forms/Forms' {
  interface Forms {
    userFeedbackForm: { text: string };
    customerSupportForm: { text: string };
  }
}

/** Both resolve to true once the server has the text. */

export const sendFeedback = (feedback: string) => sendChange((api) => api.post(SEND_FEEDBACK, { feedback }));

export const sendSupport = (supportText: string, options?: RequestOptions) =>
  sendChange((api) => api.post(SEND_SUPPORT, { supportText }, options));
