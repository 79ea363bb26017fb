import { isUnanswered } from '@/core/api/answers/RequestFailure';
import { perSession } from '@/core/session/perSession';

/** For the requests of `findCreated`: a user who has already waited in vain should not wait as long again. */
export const LOOK_UP_OPTIONS = { timeoutMs: 15_000 } as const;

/** Resolves to what was created, if the server has it. Rejects when the server itself can't be asked. */
type FindCreated = () => Promise<object | undefined>;

/** Creations that got no answer, by their key: how to find out whether the server has made them. */
const unanswered = perSession(() => new Map<string, FindCreated>());

interface Creation {
  /** Identifies this creation among all others. */
  key: string;
  create: () => Promise<unknown>;
  findCreated: FindCreated;
}

const createOrFind = async ({ key, create, findCreated }: Creation): Promise<unknown> => {
  const finders = unanswered();
  // Only the first try's `findCreated` knows what existed before it, and so what is new.
  const find = finders.get(key) ?? findCreated;
  const lookUp = async () => {
    const created = await find();
    if (created) {
      finders.delete(key);
    }
    return created;
  };
  const existing = finders.has(key) ? await lookUp() : undefined;
  if (existing) {
    return existing;
  }
  try {
    const answer = await create();
    finders.delete(key);
    return answer;
  } catch (error) {
    if (!isUnanswered(error)) {
      throw error;
    }
    finders.set(key, find);
    const created = await lookUp();
    if (!created) {
      throw error;
    }
    return created;
  }
};

/** Creations that are still running, by their key. */
const runningCreations = perSession(() => new Map<string, Promise<unknown>>());

/**
 * Creates something on the server only once. If the answer was lost, it looks for the thing there, also before the
 * next try. A second try meanwhile waits for the first. Resolves to the answer, or to what was found.
 */
export const createOnce = (creation: Creation): Promise<unknown> => {
  const { key } = creation;
  const creations = runningCreations();
  const outcome = creations.get(key) ?? createOrFind(creation).finally(() => creations.delete(key));
  creations.set(key, outcome);
  return outcome;
};
