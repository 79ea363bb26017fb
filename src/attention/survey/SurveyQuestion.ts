import * as v from 'valibot';
import { anyRecord, enteredNumber, maybe, numeric } from '@/core/data/schemas';

const text = maybe(v.string());

/** The server's numbers for the ways to answer a question. */
export const ControlType = { scale: 1, freeText: 2 } as const;

const Scale = v.object({
  type: v.pipe(numeric, v.literal(ControlType.scale)),
  minValue: numeric,
  maxValue: numeric,
});

const FreeText = v.object({
  type: v.pipe(numeric, v.literal(ControlType.freeText)),
  title: text,
  placeholder: text,
  characterLimit: enteredNumber,
});

export const SurveyQuestion = v.pipe(
  anyRecord,
  v.transform((asSent) => ({ ...asSent, asSent })),
  v.object({
    questionNum: numeric,
    title: text,
    description: text,
    /** Absent when this version of the app does not know the kind of question. */
    control: maybe(v.union([Scale, FreeText])),
    /** The chosen value or the typed text; absent until answered. */
    response: maybe(v.union([v.number(), v.string()])),
    /** The question as the server sent it. The server wants it back with the answer. */
    asSent: v.optional(anyRecord),
  }),
);
export type SurveyQuestion = v.InferOutput<typeof SurveyQuestion>;

/** A damaged question makes the whole survey invalid, since all questions have to be sent back together. */
export const Survey = v.object({ surveyData: v.array(SurveyQuestion) });
export type Survey = v.InferOutput<typeof Survey>;
