import { type Api, createApi } from '@/core/api/Api';
import { RequestFailure } from '@/core/api/answers/RequestFailure';
import { createSession, hasEnded, type Session } from './session';

const running = new Set<Session>();

/**
 * Runs requests that the user can cancel while a screen waits for them. They then fail as `cancelled`, even if the
 * server still answers. They carry the given token, not the token of the current session.
 */
export const cancellable = async <Outcome>(
  run: (api: Api) => Promise<Outcome>,
  token: string | null = null,
): Promise<Outcome> => {
  const session = createSession(token);
  running.add(session);
  try {
    const outcome = await run(createApi(() => session));
    if (hasEnded(session)) {
      throw new RequestFailure('cancelled');
    }
    return outcome;
  } finally {
    running.delete(session);
  }
};

/** Cancels all requests that `cancellable` is running, so that a late answer doesn't sign anybody in. */
export const cancelAll = () => {
  for (const { abortController } of running) {
    abortController.abort();
  }
};
