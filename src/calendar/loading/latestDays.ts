import type { DayCardsOfDate } from '@/calendar/DayCards';
import type { SessionDaysInTimeFrame } from '@/calendar/SessionDay';
import { claimLatest, type TrackedRequest } from '@/core/api/answers/answerAge';
import { perSession } from '@/core/session/perSession';

/** A range of day keys. The day `to` is not part of it. */
interface Span {
  from: number;
  to: number;
}

/** A span that has been loaded. A request that was sent later has a higher `rank`. */
type LoadedSpan = Span & Pick<TrackedRequest, 'rank'>;

const loaded = perSession((): { spans: LoadedSpan[] } => ({ spans: [] }));

const contains = ({ from, to }: Span, day: number) => day >= from && day < to;
const isWithin = (span: Span, { from, to }: Span) => span.from >= from && span.to <= to;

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
  { from, to, sessionDays, trainingPlanWorkoutDays, ...rest }: SessionDaysInTimeFrame,
  { rank }: TrackedRequest,
): SessionDaysInTimeFrame[] => {
  const { spans } = loaded();
  let parts: Span[] = [{ from, to }];
  for (const later of spans.filter((span) => span.rank > rank)) {
    parts = parts.flatMap((part) => subtract(part, later));
  }
  // This span replaces the earlier ones that lie within it.
  const others = spans.filter((span) => span.rank > rank || !isWithin(span, { from, to }));
  loaded().spans = [...others, { from, to, rank }];
  return parts.map((part) => ({
    ...rest,
    ...part,
    sessionDays: sessionDays?.filter(({ dayStart }) => contains(part, dayStart)),
    trainingPlanWorkoutDays: trainingPlanWorkoutDays?.filter(({ dayStart }) => contains(part, dayStart)),
  }));
};

/** Leaves out the days whose cards a later request has already brought. */
export const latestCards = (days: DayCardsOfDate[], request: TrackedRequest) =>
  days.filter(({ dayStart }) => claimLatest(`cards of ${dayStart}`, request));
