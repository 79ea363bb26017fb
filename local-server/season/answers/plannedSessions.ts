import type { ServerState } from '../../ServerState';
import { dayStartOf } from '../clock';
import { measuresIn, type Units } from '../metrics';
import { PERSONAL_SQUAD_ID, type PlannedSession, planOf } from '../Plan';
import { sessionsOf } from '../Sessions';
import { targetOf, valuesOf } from './history';

/** The sessions that the player has planned for themselves between two days, and not played yet. */
export const ownPlansBetween = (state: ServerState, playerId: number, from: number, to: number) => {
  const played = sessionsOf(state)
    .setUpBy(playerId)
    .filter(({ startedAt }) => startedAt >= from);
  const isOpen = ({ squadId, day, isMatch }: PlannedSession) =>
    squadId === PERSONAL_SQUAD_ID &&
    !played.some(({ startedAt, setUp }) => dayStartOf(startedAt) === day && setUp.isMatch === isMatch);
  return planOf(state, playerId).between(from, to).filter(isOpen);
};

/** A planned session in the form that the app reads: times in Unix seconds, the type as text. */
export const plannedAnswerOf = (
  state: ServerState,
  playerId: number,
  { plannedSessionId, squadId, day, isMatch, details }: PlannedSession,
  units: Units,
) => {
  const earlier = sessionsOf(state)
    .setUpBy(playerId)
    .filter(({ setUp }) => setUp.isMatch === isMatch && !setUp.isBenchmark);
  const targets = measuresIn(units).map((measure) => {
    const { min, max } = targetOf(valuesOf(earlier, measure), isMatch, measure);
    const wanted = isMatch ? { target: min } : { targetMinValue: min, targetMaxValue: max };
    return { metricName: measure.name, unit: measure.unit, ...wanted };
  });
  return {
    plannedSessionId,
    playerID: playerId,
    userID: state.accountOfPlayer(playerId)?.userId,
    time: day / 1000,
    sessionType: isMatch ? '1' : '0',
    gameDetailsAdded: details ? 1 : 0,
    gameFormatId: details?.gameFormatId,
    opponentName: details?.opponentName,
    kickOffTime: details ? details.kickOff / 1000 : undefined,
    squadId: squadId === PERSONAL_SQUAD_ID ? undefined : squadId,
    targets: earlier.length > 0 ? targets : [],
  };
};
