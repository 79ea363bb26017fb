import type { DayCardsOfDate } from '@/calendar/DayCards';
import type { SessionDaysInTimeFrame } from '@/calendar/SessionDay';
import { claimLatest, type TrackedRequest } from '@/core/api/answers/answerAge';
import { perSession } from '@/core/session/perSession';

/** A range of day keys. The day `to` is not part of it. */
interface Span {
  from: number;
  to: number;
}

/** The spans that have been loaded so far. A request that was sent later has a higher `rank`. */
const coveredSpans = perSession((): { spans: (Span & Pick<TrackedRequest, 'rank'>)[] } => ({ spans: [] }));

const contains = ({ from, to }: Span, day: number) => day >= from && day < to;

/** Returns what is left of `span` before and after the other span. */
const subtract = (span: Span, { from, to }: Span): Span[] =>
  [
    { from: span.from, to: Math.min(span.to, from) },
    { from: Math.max(span.from, to), to: span.to },
  ].filter((rest) => rest.from < rest.to);

/**
 * Requests for weeks, months and days overlap, and an earlier one may be answered last. Returns the parts of
 * an answer that no later request has loaded yet.
 */
export const latestSessionDays = (
  { from, to, sessionDays, trainingPlanWorkoutDays, ...others }: SessionDaysInTimeFrame,
  { rank }: TrackedRequest,
): SessionDaysInTimeFrame[] => {
  const covered = coveredSpans();
  const parts = covered.spans
    .filter((span) => span.rank > rank)
    .reduce<Span[]>((rests, later) => rests.flatMap((rest) => subtract(rest, later)), [{ from, to }]);
  const isReplaced = (span: (typeof covered.spans)[number]) =>
    span.rank <= rank && span.from >= from && span.to <= to;
  covered.spans = [...covered.spans.filter((span) => !isReplaced(span)), { from, to, rank }];
  return parts.map((part) => ({
    ...others,
    ...part,
    sessionDays: sessionDays?.filter(({ dayStart }) => contains(part, dayStart)),
    trainingPlanWorkoutDays: trainingPlanWorkoutDays?.filter(({ dayStart }) => contains(part, dayStart)),
  }));
};

/** Leaves out the days whose cards a later request has already brought. */
export const latestCards = (days: DayCardsOfDate[], request: TrackedRequest) =>
  days.filter(({ dayStart }) => claimLatest(`cards of ${dayStart}`, request));
