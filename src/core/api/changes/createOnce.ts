import type { Api } from '@/core/api/Api';
import { isUnanswered, type ServerAnswer } from '@/core/api/answers/RequestFailure';

/** Resolves to what was created, if the server has it. Rejects when the server itself can't be asked. */
type FindCreated = () => Promise<object | undefined>;

/** By session, and by what was to be created: where no answer came, how to find out what became of it. */
const unanswered = new WeakMap<AbortSignal, Map<string, FindCreated>>();

const unansweredOf = ({ signal }: Api) => {
  const known = unanswered.get(signal) ?? new Map<string, FindCreated>();
  unanswered.set(signal, known);
  return known;
};

interface Creation {
  /** Tells it from all other creations. */
  key: string;
  create: () => Promise<ServerAnswer>;
  findCreated: FindCreated;
}

/**
 * Creates something on the server. The server may have it although its answer was lost, so it is then looked for,
 * also before the next try: nothing is created twice.
 */
export const createOnce = async (api: Api, { key, create, findCreated }: Creation): Promise<ServerAnswer> => {
  const open = unansweredOf(api);
  // Only the first try knows what was there before it.
  const find = open.get(key) ?? findCreated;
  const lookUp = async () => {
    const data = await find();
    if (data) {
      open.delete(key);
    }
    return data && { status: 200, data };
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
