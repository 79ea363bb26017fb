import * as v from 'valibot';
import { maybe, numeric } from '@/core/data/readers';

const text = maybe(v.string());

const Scale = v.looseObject({ type: v.pipe(numeric, v.literal(1)), minValue: numeric, maxValue: numeric });

const FreeText = v.looseObject({
  type: v.pipe(numeric, v.literal(2)),
  title: text,
  placeholder: text,
  characterLimit: maybe(numeric),
});

export const SurveyQuestion = v.looseObject({
  questionNum: numeric,
  title: text,
  description: text,
  /** Absent for a kind that this version does not know. */
  control: maybe(v.union([Scale, FreeText])),
  /** The chosen value or the typed text; absent until answered. */
  response: maybe(v.union([v.number(), v.string()])),
});
export type SurveyQuestion = v.InferOutput<typeof SurveyQuestion>;

/** Goes back with the answers, so that no question may be lost. */
export const Survey = v.object({ surveyData: v.array(SurveyQuestion) });
export type Survey = v.InferOutput<typeof Survey>;
