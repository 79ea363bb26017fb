import * as v from 'valibot';

/** A number that may come as text. */
export const numeric = v.pipe(
  v.union([v.number(), v.pipe(v.string(), v.trim(), v.nonEmpty())]),
  v.transform(Number),
  v.finite(),
);

/** How many times something is drawn, as a whole number. The limit keeps an absurd value from crashing the app. */
export const countUpTo = (max: number) =>
  v.pipe(
    numeric,
    v.transform((count) => Math.min(Math.max(Math.trunc(count), 0), max)),
  );

/** A yes or no, which may come as text or as 0 or 1. If it is missing or anything else, its record is refused. */
export const yesOrNo = v.pipe(
  v.union([v.boolean(), v.picklist([0, 1, '0', '1', 'true', 'false'])]),
  v.transform((value) => value === true || value === 'true' || Number(value) === 1),
);

/** Like `yesOrNo`, but a missing value or null means no. */
export const strictFlag = v.optional(
  v.pipe(
    v.nullable(yesOrNo),
    v.transform((value) => value ?? false),
  ),
  false,
);

/** Like `strictFlag`, but a damaged value means no as well, so that the rest of the record can be used. */
export const flag = v.fallback(strictFlag, false);

/** An optional member that matters: null counts as missing, but a damaged value makes the record invalid. */
export const strictOptional = <const Schema extends v.GenericSchema>(schema: Schema) =>
  v.optional(
    v.pipe(
      v.nullish(schema),
      v.transform((value): v.InferOutput<Schema> | undefined => value ?? undefined),
    ),
  );

/** Like `strictOptional`, for a number. An empty text counts as missing too. */
export const strictOptionalNumber = strictOptional(
  v.union([
    numeric,
    v.pipe(
      v.literal(''),
      v.transform(() => undefined),
    ),
  ]),
);

/** An optional member. Null or a damaged value counts as missing, so that the rest of the record can be used. */
export const maybe = <const Schema extends v.GenericSchema>(schema: Schema) =>
  v.optional(v.fallback(strictOptional(schema), undefined));

/** A number from 1 on. Until the user has entered one, the server may send 0 or -1, which counts as missing. */
export const enteredNumber = maybe(v.pipe(numeric, v.minValue(1)));

/**
 * A list without its damaged entries. If all entries are damaged, the list is invalid, not empty. Use `v.array` for
 * a list that is sent back to the server later, since that one never loses single entries.
 */
export const listOf = <const Entry extends v.GenericSchema>(entry: Entry) =>
  v.pipe(
    v.array(v.unknown()),
    v.rawTransform(({ dataset, addIssue, NEVER }): v.InferOutput<Entry>[] => {
      const kept = dataset.value.flatMap((candidate): v.InferOutput<Entry>[] => {
        const result = v.safeParse(entry, candidate);
        return result.success ? [result.output] : [];
      });
      if (kept.length === 0 && dataset.value.length > 0) {
        addIssue({ expected: 'readable entry' });
        return NEVER;
      }
      return kept;
    }),
  );

/** An optional list. It counts as empty when it is missing or has no readable entry. */
export const listOrEmpty = <const Entry extends v.GenericSchema>(entry: Entry) =>
  v.optional(v.fallback(listOf(entry), []), []);

/** A record whose members are checked later, by the code that uses them. */
export const anyRecord = v.record(v.string(), v.unknown());

/**
 * An answer that may leave out its lists when they are empty. If it has a `message` but no list, it is a refusal
 * and does not mean that they are empty.
 */
export const answerWithLists = (...lists: string[]) =>
  v.pipe(
    anyRecord,
    v.check((answer) => lists.some((list) => answer[list]) || !answer.message),
  );
