import { type Account, perServer, type ServerState } from './ServerState';
import { minutesOf, typeOf } from './season/answers/sessionCards';
import { DAY_MS, dayStartOf, MINUTE_MS } from './season/clock';
import { addFigures } from './season/figures';
import { averageOf, bestOf, type Measure, measuresIn, rounded, type Units } from './season/metrics';
import { figuresOfSession, type Session } from './season/Session';
import { sessionsOf } from './season/Sessions';
import { type Squad, type Team, teamsOf } from './Teams';

/** The part of a squad's day that its coach calls a session. All times are wall-clock times in milliseconds. */
interface SquadFilter {
  coachSessionFilterId: number;
  squadId: number;
  day: number;
  from: number;
  to: number;
  isMatch: boolean;
  title: string;
  opponentName: string;
  /** Negative when no score was entered. */
  ourGoals: number;
  theirGoals: number;
}

interface PlayerDay {
  account: Account;
  /** Empty for a player who has not synced. */
  sessions: readonly Session[];
}

export interface SquadOfTeam {
  team: Team;
  squad: Squad;
}

const MATCH_AND_TRAINING = 2;

const totalOf = ({ sessions }: PlayerDay, { read }: Measure) =>
  read(addFigures(sessions.map(figuresOfSession)));

const isWithin =
  (from: number, to: number) =>
  ({ startedAt }: Session) =>
    startedAt >= from && startedAt <= to;

/** The squads' days: the players' figures, and the sessions into which the coaches have divided them. */
export class SquadDays {
  private filters: SquadFilter[] = [];
  private lastId = 0;

  constructor(private readonly state: ServerState) {}

  /** An owner sees every squad of their team, and a player their own. */
  squadsOf(account: Account): SquadOfTeam[] {
    return teamsOf(this.state)
      .ofUser(account)
      .flatMap((team) => {
        const own = team.members.find(({ userId }) => userId === account.userId)?.squadId;
        return team.squads
          .filter(({ squadId }) => team.userId === account.userId || squadId === own)
          .map((squad) => ({ team, squad }));
      });
  }

  /**
   * The squad's players with their sessions of this time, except benchmark tests: these are neither a match nor a
   * training.
   */
  players({ team, squad }: SquadOfTeam, from: number, to: number): PlayerDay[] {
    return teamsOf(this.state)
      .playersOf(team, squad.squadId)
      .map((account) => ({
        account,
        sessions: sessionsOf(this.state)
          .ofPlayer(account.playerId)
          .filter(({ setUp }) => !setUp.isBenchmark)
          .filter(isWithin(from, to)),
      }));
  }

  /** The days on which anybody of the squad played, latest first. */
  daysOf(squadOfTeam: SquadOfTeam) {
    const sessions = this.players(squadOfTeam, 0, Number.POSITIVE_INFINITY).flatMap(
      (player) => player.sessions,
    );
    return [...new Set(sessions.map(({ startedAt }) => dayStartOf(startedAt)))].sort((a, b) => b - a);
  }

  filtersOf(squadId: number, day: number) {
    return this.filters.filter((filter) => filter.squadId === squadId && filter.day === day);
  }

  findFilter(coachSessionFilterId: number) {
    return this.filters.find((filter) => filter.coachSessionFilterId === coachSessionFilterId);
  }

  /** Replaces the filter with this id. Without an id, adds a new filter. */
  saveFilter(filter: Omit<SquadFilter, 'coachSessionFilterId'>, id?: number) {
    this.lastId += 1;
    const saved = { ...filter, coachSessionFilterId: id ?? this.lastId };
    this.deleteFilter(saved.coachSessionFilterId);
    this.filters.push(saved);
    return saved;
  }

  deleteFilter(coachSessionFilterId: number) {
    this.filters = this.filters.filter((filter) => filter.coachSessionFilterId !== coachSessionFilterId);
  }

  /** A squad's day, or each session that its coach has made of it, as the calendar and the home screen show them. */
  cardsOf(squadOfTeam: SquadOfTeam, day: number, units: Units) {
    const filters = this.filtersOf(squadOfTeam.squad.squadId, day);
    return filters.length > 0
      ? filters.map((filter) => this.cardOf(squadOfTeam, day, units, filter))
      : [this.cardOf(squadOfTeam, day, units)].filter(({ playerCount }) => playerCount > 0);
  }

  private cardOf(squadOfTeam: SquadOfTeam, day: number, units: Units, filter?: SquadFilter) {
    const { team, squad } = squadOfTeam;
    const players = this.players(squadOfTeam, filter?.from ?? day, filter?.to ?? day + DAY_MS - 1).filter(
      ({ sessions }) => sessions.length > 0,
    );
    const sessions = players.flatMap((player) => player.sessions);
    const [first] = sessions;
    const types = new Set(filter ? [Number(filter.isMatch)] : sessions.map(typeOf));
    const [type] = types;
    const details = filter ?? sessions.find(({ setUp }) => setUp.isMatch)?.setUp ?? first?.setUp;
    const minutes = Math.max(0, ...sessions.map(minutesOf));
    return {
      squadId: squad.squadId,
      teamName: team.teamName,
      squadName: squad.squadName,
      coachId: team.userId,
      playerCount: players.length,
      startTime: filter?.from ?? first?.startedAt ?? day,
      sessionType: types.size > 1 ? MATCH_AND_TRAINING : type,
      title: details?.title,
      opponentName: details?.opponentName,
      ourGoals: details?.ourGoals,
      theirGoals: details?.theirGoals,
      // A session that the coach has defined lasts as long as its hours, even a whole day: "1439’".
      duration: `${filter ? (filter.to - filter.from) / MINUTE_MS : minutes}’`,
      hasBeenSetUp: true,
      metrics: figuresOfPlayers(players, units).average.map(({ metricName, value, unit }) => ({
        name: metricName,
        // The app has to show an empty value as 0.
        value: value || null,
        unit,
      })),
      coachSessionFilterId: filter?.coachSessionFilterId,
      filterTimestampStart: filter && filter.from / 1000,
      filterTimestampEnd: filter && filter.to / 1000,
      // The home screen's answer has its own names for the time and the filter.
      sessionId: filter?.coachSessionFilterId ?? first?.sessionId,
      isFilter: filter !== undefined,
      minsPlayed: minutes,
      dayStartTime: day,
    };
  }
}

const sumOf = (values: readonly number[], digits: number) =>
  rounded(
    values.reduce((sum, value) => sum + value, 0),
    digits,
  );

/** The figures of a part of a day: each player's, the best, the average and the total. */
export const figuresOfPlayers = (players: readonly PlayerDay[], units: Units) => {
  const synced = players.filter(({ sessions }) => sessions.length > 0);
  const byMetric = (figureOf: (measure: Measure) => number) =>
    measuresIn(units).map((measure) => ({
      metricName: measure.name,
      unit: measure.unit,
      value: figureOf(measure),
    }));
  const summary = (summaryOf: (values: readonly number[], digits: number) => number) =>
    byMetric((measure) =>
      summaryOf(
        synced.map((player) => totalOf(player, measure)),
        measure.digits,
      ),
    );
  return {
    totalsOf: (player: PlayerDay) =>
      player.sessions.length === 0 ? [] : byMetric((measure) => totalOf(player, measure)),
    best: summary(bestOf),
    average: summary(averageOf),
    sum: summary(sumOf),
  };
};

/** How a squad did on one day, for its trend. */
export const trendSessionOf = (players: readonly PlayerDay[], day: number, units: Units) => {
  const types = new Set(players.flatMap(({ sessions }) => sessions.map(typeOf)));
  const { average, sum } = figuresOfPlayers(players, units);
  const byName = (figures: typeof sum) =>
    Object.fromEntries(figures.map(({ metricName, value, unit }) => [metricName, { value, unit }]));
  return {
    startTime: day,
    sessionType: types.has(1) ? 1 : 0,
    isMatchAndTraining: types.size > 1 ? 1 : 0,
    avgMetrics: byName(average),
    sumMetrics: byName(sum),
  };
};

export const squadDaysOf = perServer((state) => new SquadDays(state));
