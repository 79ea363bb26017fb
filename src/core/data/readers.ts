import * as v from 'valibot';

/** A number that may come as text. */
export const numeric = v.pipe(
  v.union([v.number(), v.pipe(v.string(), v.trim(), v.nonEmpty())]),
  v.transform(Number),
  v.finite(),
);

/** A yes or no that may come as 0, 1, "0", "1" or not at all. */
export const flag = v.optional(
  v.pipe(
    v.nullable(v.union([v.boolean(), v.number(), v.string()])),
    v.transform((value) => value === true || value === 'true' || Number(value) === 1),
  ),
  false,
);

/** An optional member. Null or a damaged value counts as missing, so that the rest of the record can be used. */
export const maybe = <const Schema extends v.GenericSchema>(schema: Schema) =>
  v.optional(
    v.fallback(
      v.pipe(
        v.nullish(schema),
        v.transform((value): v.InferOutput<Schema> | undefined => value ?? undefined),
      ),
      undefined,
    ),
  );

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

/** Named members, of which each reader checks its own. */
export const anyRecord = v.record(v.string(), v.unknown());
