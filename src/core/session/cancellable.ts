import { type Api, createApi } from '@/core/api/Api';
import { RequestFailure } from '@/core/api/answers/RequestFailure';
import { createSession, hasEnded, type Session } from './session';

const running = new Set<Session>();

/**
 * Runs requests that a busy screen waits for. Once cancelled they fail as `cancelled`, even if the server still
 * answers. They carry the given token, not that of the current session.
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

/** Cancels everything that is running, so that a late answer signs nobody in. */
export const cancelAll = () => {
  for (const { abortController } of running) {
    abortController.abort();
  }
};
