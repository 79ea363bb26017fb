import * as v from 'valibot';
import { numeric } from '@/core/data/schemas';

export const Sport = v.looseObject({ sportId: numeric, name: v.string() });
export type Sport = v.InferOutput<typeof Sport>;
