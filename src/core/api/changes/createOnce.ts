import { isUnanswered } from '@/core/api/answers/RequestFailure';
import { perSession } from '@/core/session/perSession';

/**
 * Options for the requests of `findCreated`. The timeout is short, since the user has already waited for the first
 * try.
 */
export const LOOK_UP_OPTIONS = { timeoutMs: 15_000 } as const;

/** Resolves to the created item if the server has it. Rejects when the server can't be reached. */
type FindCreated = () => Promise<object | undefined>;

/** The `findCreated` functions of creations that got no answer, by the creation's key. */
const findersOfUnanswered = perSession(() => new Map<string, FindCreated>());

interface Creation {
  /** Identifies this creation among all others. */
  key: string;
  create: () => Promise<unknown>;
  findCreated: FindCreated;
}

const createOrFind = async ({ key, create, findCreated }: Creation): Promise<unknown> => {
  const finders = findersOfUnanswered();
  const isRetry = finders.has(key);
  // Only the `findCreated` of the first try knows what existed before it, and so which item is new.
  const find = finders.get(key) ?? findCreated;
  const lookUp = async () => {
    const created = await find();
    if (created) {
      finders.delete(key);
    }
    return created;
  };
  const existing = isRetry ? await lookUp() : undefined;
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
 * Creates an item on the server only once. If the answer was lost, looks for the item on the server before trying
 * again. A second call meanwhile waits for the first. Resolves to the answer or to the found item.
 */
export const createOnce = (creation: Creation): Promise<unknown> => {
  const { key } = creation;
  const creations = runningCreations();
  const outcome = creations.get(key) ?? createOrFind(creation).finally(() => creations.delete(key));
  creations.set(key, outcome);
  return outcome;
};
