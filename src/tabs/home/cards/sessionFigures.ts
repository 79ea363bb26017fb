import { SessionTypes } from '@/calendar/SessionTypes';
import { MetricTypes } from '@/core/reference/metrics';
import { shortScoreOf } from '@/core/reference/score';
import type { LatestSession, LatestSessionMetric } from '@/sessions/latest/LatestSessionInfo';

export const isTraining = ({ sessionType }: LatestSession) => sessionType === SessionTypes.training;

/** How a game ended, or how long the session was. */
export const resultOf = (session: LatestSession) =>
  (!isTraining(session) && shortScoreOf(session)) || String(session.duration ?? '');

/** No player sprints this many metres: a larger value is in millimetres, which some servers send. */
const MAX_METRES = 10_000;

/** A metric's value, with a sprint distance always in metres. */
export const shownValueOf = ({ name, value }: LatestSessionMetric) =>
  name === MetricTypes.SPRINT_DISTANCE.DisplayName && Number(value) > MAX_METRES
    ? Math.round(Number(value) / 1000)
    : value;
