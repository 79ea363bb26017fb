import { perServer, type ServerState } from '../ServerState';
import { hasSeason } from './athletes';
import { DAY_MS, dayStartOf, wallClock } from './clock';
import { kickOffOn, occasionFor, opponentOn } from './season';

/** The `squadId` of sessions that players plan for themselves. */
export const PERSONAL_SQUAD_ID = -2;

export interface MatchDetails {
  gameFormatId: number;
  opponentName: string;
  /** A wall-clock time in milliseconds, stored as if it were UTC. */
  kickOff: number;
}

/** A session to come. */
export interface PlannedSession {
  plannedSessionId: number;
  squadId: number;
  /** The start of the day. */
  day: number;
  isMatch: boolean;
  details: MatchDetails | null;
}

type NewSession = Pick<PlannedSession, 'day' | 'isMatch'>;

const WEEKS_AHEAD = 4;

/** A player's plan for the next weeks. Only the next match already has its details. */
const firstPlan = (playerId: number): Omit<PlannedSession, 'plannedSessionId'>[] => {
  const today = dayStartOf(wallClock()) / DAY_MS;
  const dayNumbers = Array.from({ length: WEEKS_AHEAD * 7 }, (_, ahead) => today + ahead);
  const nextMatch = dayNumbers.find((dayNumber) => occasionFor(playerId, dayNumber) === 'match');
  return dayNumbers
    .filter((dayNumber) => ['match', 'training'].includes(occasionFor(playerId, dayNumber) ?? ''))
    .map((dayNumber) => ({
      squadId: PERSONAL_SQUAD_ID,
      day: dayNumber * DAY_MS,
      isMatch: occasionFor(playerId, dayNumber) === 'match',
      details:
        dayNumber === nextMatch
          ? { gameFormatId: 1, opponentName: opponentOn(dayNumber), kickOff: kickOffOn(dayNumber) }
          : null,
    }));
};

/** One user's planned sessions, for themselves and for their squads. */
export class Plan {
  private sessions: PlannedSession[] = [];
  private lastId = 0;

  constructor(private readonly playerId: number) {
    if (hasSeason(playerId)) {
      this.sessions = firstPlan(playerId).map((session) => ({ ...session, plannedSessionId: this.newId() }));
    }
  }

  /** The sessions from the first day to the last, both included, earliest first. */
  between(from: number, to: number) {
    return this.sessions
      .filter(({ day }) => day >= from && day <= to)
      .sort((a, b) => a.day - b.day || Number(a.isMatch) - Number(b.isMatch));
  }

  find(plannedSessionId: number) {
    return this.sessions.find((session) => session.plannedSessionId === plannedSessionId);
  }

  /**
   * Replaces a squad's planned sessions between two days. A session that is also in the new plan keeps its details.
   */
  replace(squadId: number, from: number, to: number, wanted: readonly NewSession[]) {
    const isReplaced = (session: PlannedSession) =>
      session.squadId === squadId && session.day >= from && session.day <= to;
    const former = this.sessions.filter(isReplaced);
    const next = wanted.map(
      ({ day, isMatch }) =>
        former.find((session) => session.day === day && session.isMatch === isMatch) ?? {
          plannedSessionId: this.newId(),
          squadId,
          day,
          isMatch,
          details: null,
        },
    );
    this.sessions = [...this.sessions.filter((session) => !isReplaced(session)), ...next];
  }

  delete({ plannedSessionId }: PlannedSession) {
    this.sessions = this.sessions.filter((session) => session.plannedSessionId !== plannedSessionId);
  }

  private newId() {
    this.lastId += 1;
    return this.playerId * 10_000 + this.lastId;
  }
}

const plansOf = perServer(() => new Map<number, Plan>());

export const planOf = (state: ServerState, playerId: number) => {
  const plans = plansOf(state);
  const plan = plans.get(playerId) ?? new Plan(playerId);
  plans.set(playerId, plan);
  return plan;
};
