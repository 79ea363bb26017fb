import { looksLikeWebPage } from '@/platform/links/looksLikeWebPage';
import { RequestFailure, type ServerAnswer } from './RequestFailure';
import { isKnownRefusal } from './serverErrors';

/** 4xx statuses that say nothing about the request itself: it may succeed later. */
const TEMPORARY_STATUSES = [408, 425, 429];

const BEGINNING_LENGTH = 64;

const beginningOf = (data: unknown) =>
  data instanceof ArrayBuffer
    ? String.fromCharCode(...new Uint8Array(data.slice(0, BEGINNING_LENGTH)))
    : typeof data === 'string'
      ? data.slice(0, BEGINNING_LENGTH)
      : '';

/**
 * The failure that an answer contains, or undefined if the request succeeded. The status alone is not enough: a
 * hotspot's sign-in page or the server's own refusal may come with 200.
 */
export const answerFailure = (answer: ServerAnswer): RequestFailure | undefined => {
  const { status, data } = answer;
  if (looksLikeWebPage(beginningOf(data))) {
    const isServerDown = status >= 500;
    return new RequestFailure('unreachable', undefined, isServerDown);
  }
  if (isKnownRefusal(answer)) {
    return new RequestFailure('refused', answer);
  }
  if (status >= 200 && status < 300) {
    return undefined;
  }
  const isRefusal = status >= 400 && status < 500 && !TEMPORARY_STATUSES.includes(status);
  return new RequestFailure(isRefusal ? 'refused' : 'unreachable', answer);
};
