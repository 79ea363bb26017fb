import { RequestFailure } from '@/core/api/answers/RequestFailure';

/** Matches e-mail addresses and session tokens. */
const SECRET = /[^\s"':,]+@[^\s"':,]+|\b\d+:[\w-]{8,}/g;

const textOf = (message: unknown) => {
  if (message instanceof RequestFailure) {
    return `${message.kind}: ${message.message}`;
  }
  return message instanceof Error ? `${message.name}: ${message.message}` : String(message);
};

/** Only development builds write to the log. */
const write = (message: unknown) => {
  if (__DEV__) {
    console.debug(textOf(message).replace(SECRET, '…'));
  }
};

export const logDebugInfo = (message: unknown) => write(message);
/** The object may hold personal data, so only the message is written. */
export const logDebugInfoWithObject = (message: unknown, _object: unknown) => write(message);
export const logError = async (message: unknown) => write(message);
