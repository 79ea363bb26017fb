import * as v from 'valibot';
import { logDebugInfo } from '@/core/log';

/** What outside data holds, read by its schema; undefined where it is something else. */
export const check = <const Schema extends v.GenericSchema>(
  schema: Schema,
  data: unknown,
): v.InferOutput<Schema> | undefined => {
  const result = v.safeParse(schema, data);
  if (result.success) {
    return result.output;
  }
  // Names fields and kinds, never what they hold.
  const faults = result.issues.map(
    ({ expected, type, ...issue }) => `${v.getDotPath(issue as never)}: no ${expected ?? type}`,
  );
  logDebugInfo(`Data refused: ${faults.join(', ')}`);
  return undefined;
};
