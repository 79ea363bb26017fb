import type { DayCardsOfDate } from '@/calendar/DayCards';
import type { SessionDaysOfFrame } from '@/calendar/SessionDay';
import { isLatest, type Question } from '@/core/api/answers/answerAge';
import { bySession } from '@/core/session/bySession';

/** Two day keys. The day `to` is no longer part of the span. */
interface Span {
  from: number;
  to: number;
}

/** The spans that answers have covered so far, each with its request's place in the order of all requests. */
const toldSpans = bySession((): { spans: (Span & Pick<Question, 'rank'>)[] } => ({ spans: [] }));

const contains = ({ from, to }: Span, day: number) => day >= from && day < to;

const without = (span: Span, { from, to }: Span): Span[] =>
  [
    { from: span.from, to: Math.min(span.to, from) },
    { from: Math.max(span.from, to), to: span.to },
  ].filter((rest) => rest.from < rest.to);

/** The parts of an answer that no later request has covered. Requests for weeks, months and single days overlap. */
export const latestSessionDays = (
  { from, to, sessionDays, trainingPlanWorkoutDays, ...others }: SessionDaysOfFrame,
  { rank }: Question,
): SessionDaysOfFrame[] => {
  const told = toldSpans();
  const parts = told.spans
    .filter((span) => span.rank > rank)
    .reduce<Span[]>((rests, later) => rests.flatMap((rest) => without(rest, later)), [{ from, to }]);
  const isReplaced = (span: (typeof told.spans)[number]) =>
    span.rank <= rank && span.from >= from && span.to <= to;
  told.spans = [...told.spans.filter((span) => !isReplaced(span)), { from, to, rank }];
  return parts.map((part) => ({
    ...others,
    ...part,
    sessionDays: sessionDays?.filter(({ dayStart }) => contains(part, dayStart)),
    trainingPlanWorkoutDays: trainingPlanWorkoutDays?.filter(({ dayStart }) => contains(part, dayStart)),
  }));
};

/** Leaves out the days whose cards a later request has already brought. */
export const latestCards = (days: DayCardsOfDate[], question: Question) =>
  days.filter(({ dayStart }) => isLatest(`cards of ${dayStart}`, question));
