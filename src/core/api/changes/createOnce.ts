import { isUnanswered } from '@/core/api/answers/RequestFailure';
import { bySession } from '@/core/session/bySession';

/** Whoever has waited in vain for something to be created is not kept as long again by looking for it. */
export const LOOK_UP = { timeoutMs: 15_000 } as const;

/** Resolves to what was created, if the server has it. Rejects when the server itself can't be asked. */
type FindCreated = () => Promise<object | undefined>;

/** By what was to be created: where no answer came, how to find out what became of it. */
const unanswered = bySession(() => new Map<string, FindCreated>());

interface Creation {
  /** Tells it from all other creations. */
  key: string;
  create: () => Promise<unknown>;
  findCreated: FindCreated;
}

const createOrFind = async ({ key, create, findCreated }: Creation): Promise<unknown> => {
  const open = unanswered();
  // Only the first try knows what was there before it.
  const find = open.get(key) ?? findCreated;
  const lookUp = async () => {
    const created = await find();
    if (created) {
      open.delete(key);
    }
    return created;
  };
  const former = open.has(key) ? await lookUp() : undefined;
  if (former) {
    return former;
  }
  try {
    const answer = await create();
    open.delete(key);
    return answer;
  } catch (error) {
    if (!isUnanswered(error)) {
      throw error;
    }
    open.set(key, find);
    const created = await lookUp();
    if (!created) {
      throw error;
    }
    return created;
  }
};

/** By what is being created. */
const underWay = bySession(() => new Map<string, Promise<unknown>>());

/**
 * Creates something on the server. The server may have it although its answer was lost, so it is then looked for,
 * also before the next try: nothing is created twice. Whoever has left and tries again meanwhile waits for the first
 * try. Resolves to the answer, or to what was found.
 */
export const createOnce = (creation: Creation): Promise<unknown> => {
  const { key } = creation;
  const creations = underWay();
  const outcome = creations.get(key) ?? createOrFind(creation).finally(() => creations.delete(key));
  creations.set(key, outcome);
  return outcome;
};
