import * as v from 'valibot';
import { logDebugInfo } from '@/core/log';

/** Parses outside data by its schema. Undefined when it does not match. */
export const parseData = <const Schema extends v.GenericSchema>(
  schema: Schema,
  data: unknown,
): v.InferOutput<Schema> | undefined => {
  const result = v.safeParse(schema, data);
  if (result.success) {
    return result.output;
  }
  // Logs the fields' names and expected types, never their values.
  const problems = result.issues.map(
    ({ expected, type, ...issue }) => `${v.getDotPath(issue as never)}: no ${expected ?? type}`,
  );
  logDebugInfo(`Data refused: ${problems.join(', ')}`);
  return undefined;
};
