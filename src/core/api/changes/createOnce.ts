import { isUnanswered } from '@/core/api/answers/RequestFailure';
import { perSession } from '@/core/session/perSession';

/**
 * Options for the requests of `findCreated`. The timeout is short, since the user has already waited for the first
 * try.
 */
export const LOOK_UP_OPTIONS = { timeoutMs: 15_000 } as const;

/** Resolves to the created item if the server has it. Rejects when the server can't be reached. */
type FindCreated = () => Promise<object | undefined>;

/**
 * For each creation that got no answer, the `findCreated` of its first try. Only that one knows what existed before,
 * and so which item is new.
 */
const firstFinders = perSession(() => new Map<string, FindCreated>());

interface Creation {
  /** Identifies this creation among all others. */
  key: string;
  create: () => Promise<unknown>;
  findCreated: FindCreated;
}

const createOrFind = async ({ key, create, findCreated }: Creation): Promise<unknown> => {
  const finders = firstFinders();
  const firstFinder = finders.get(key);
  const createdEarlier = firstFinder && (await firstFinder());
  if (createdEarlier) {
    finders.delete(key);
    return createdEarlier;
  }
  try {
    const answer = await create();
    finders.delete(key);
    return answer;
  } catch (error) {
    if (!isUnanswered(error)) {
      throw error;
    }
    const find = firstFinder ?? findCreated;
    finders.set(key, find);
    const created = await find();
    if (!created) {
      throw error;
    }
    finders.delete(key);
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
