import * as v from 'valibot';

/** A number that may come as text. */
export const numeric = v.pipe(
  v.union([v.number(), v.pipe(v.string(), v.trim(), v.nonEmpty())]),
  v.transform(Number),
  v.finite(),
);

/** A whole number by which something is drawn so many times: an absurd one must not bring the app down. */
export const countUpTo = (most: number) =>
  v.pipe(
    numeric,
    v.transform((count) => Math.min(Math.max(Math.trunc(count), 0), most)),
  );

/** A yes or no, which may come as 0, 1, "0" or "1". Without it, or with anything else, its record can't be believed. */
export const toldFlag = v.pipe(
  v.union([v.boolean(), v.picklist([0, 1, '0', '1', 'true', 'false'])]),
  v.transform((value) => value === true || value === 'true' || Number(value) === 1),
);

/** The same where nothing means no. */
export const strictFlag = v.optional(
  v.pipe(
    v.nullable(toldFlag),
    v.transform((value) => value ?? false),
  ),
  false,
);

/** The same where a damaged one means no as well, since the rest of the record is worth more. */
export const flag = v.fallback(strictFlag, false);

/** An optional member that its record is about: null counts as missing, but a damaged value fails the record. */
export const whenTold = <const Schema extends v.GenericSchema>(schema: Schema) =>
  v.optional(
    v.pipe(
      v.nullish(schema),
      v.transform((value): v.InferOutput<Schema> | undefined => value ?? undefined),
    ),
  );

/** A number of that kind, for which an empty text may stand when there is none. */
export const numberWhenTold = whenTold(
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
  v.optional(v.fallback(whenTold(schema), undefined));

/** A number from 1 on. Until it is entered, the server may keep 0 or -1 in its place. */
export const entered = maybe(v.pipe(numeric, v.minValue(1)));

/**
 * A list without its damaged entries. One that had entries and kept none is damaged itself, not empty: it fails,
 * or counts as missing inside `maybe`. What is read in order to be written back takes `v.array`, which loses nothing.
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

/** A list beside what its record is about. Without a readable entry nothing is drawn of it. */
export const sideListOf = <const Entry extends v.GenericSchema>(entry: Entry) =>
  v.optional(v.fallback(listOf(entry), []), []);

/** Named members, of which each reader checks its own. */
export const anyRecord = v.record(v.string(), v.unknown());

/** An answer that may leave out its lists when they are empty. Words in their place are a refusal, and tell nothing. */
export const answerWith = (...lists: string[]) =>
  v.pipe(
    anyRecord,
    v.check((answer) => lists.some((list) => answer[list]) || !answer.message),
  );
