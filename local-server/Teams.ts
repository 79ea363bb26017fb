import { randomUUID } from 'node:crypto';
import { coach, player } from './data/accounts';
import { SQUADS, teammates } from './data/teammates';
import { type Account, perServer, type ServerState } from './ServerState';

export interface Squad {
  squadId: number;
  squadName: string;
  isPrivate: boolean;
  /** Whether a player who follows the squad's link has to wait for the owner's approval. */
  needCoachApproval: boolean;
  /** The last segment of the squad's invitation link. */
  inviteToken: string;
}

export interface Member {
  userId: number;
  /** Null for a member without a squad. */
  squadId: number | null;
}

/** An open invitation, or a request to join. */
interface PendingMember {
  runvikTeamUserId: number;
  squadId: number;
}
export interface Invite extends PendingMember {
  email: string;
  inviteToken: string;
}
export interface JoinRequest extends PendingMember {
  userId: number;
}

export interface Team {
  runvikTeamId: number;
  teamName: string;
  /** The owner's id. */
  userId: number;
  /** True if players can't see each other's figures. */
  isPrivate: boolean;
  badge: Buffer | null;
  /** The first one is the default squad. */
  squads: Squad[];
  members: Member[];
  invites: Invite[];
  requests: JoinRequest[];
}

/** The squad id of the whole team. */
export const WHOLE_TEAM = -1;

/** Every team has at least one squad, its default one. */
export const defaultSquadIdOf = ({ squads }: Pick<Team, 'squads'>) => squads[0]?.squadId ?? WHOLE_TEAM;

interface Selection {
  runvikTeamId: number;
  squadId: number;
}

/** All teams. The routes decide who may do what with them. */
export class Teams {
  private teams: Team[] = [];
  private readonly selections = new Map<number, Selection>();
  private lastId = 300;

  constructor(private readonly state: ServerState) {
    this.addKestrelPark();
  }

  /** The teams of a user, their own first. */
  ofUser({ userId }: Pick<Account, 'userId'>) {
    return this.teams
      .filter(({ members }) => members.some((member) => member.userId === userId))
      .sort((a, b) => Number(b.userId === userId) - Number(a.userId === userId));
  }

  find(runvikTeamId: number) {
    return this.teams.find((team) => team.runvikTeamId === runvikTeamId);
  }

  /** The accounts of a squad's players, or of all the team's players with `WHOLE_TEAM`. */
  playersOf({ members }: Team, squadId: number) {
    return members
      .filter((member) => squadId === WHOLE_TEAM || member.squadId === squadId)
      .flatMap(({ userId }) => this.state.accountOfUser(userId) ?? []);
  }

  /** The squad with its team, if the user is in that team. */
  squadOf(account: Pick<Account, 'userId'>, squadId: number) {
    const team = this.ofUser(account).find(({ squads }) => squads.some((squad) => squad.squadId === squadId));
    const squad = team?.squads.find((candidate) => candidate.squadId === squadId);
    return team && squad && { team, squad };
  }

  /** Players see their own figures, owners those of their team, and teammates what is not private. */
  maySee(account: Account, playerId: number) {
    return (
      account.playerId === playerId ||
      this.ofUser(account).some((team) =>
        this.playersOf(team, WHOLE_TEAM).some(
          (member) =>
            member.playerId === playerId &&
            (team.userId === account.userId || !(team.isPrivate || member.isTeamPrivate)),
        ),
      )
    );
  }

  select({ userId }: Account, selection: Selection) {
    this.selections.set(userId, selection);
  }

  selectionOf({ userId }: Account) {
    return this.selections.get(userId);
  }

  create(
    { userId }: Pick<Account, 'userId'>,
    teamName: string,
    { squadName = teamName, badge = null }: { squadName?: string; badge?: Buffer | null } = {},
  ) {
    const team: Team = {
      runvikTeamId: this.newId(),
      teamName,
      userId,
      isPrivate: false,
      badge,
      squads: [],
      members: [],
      invites: [],
      requests: [],
    };
    const { squadId } = this.addSquad(team, squadName, { needCoachApproval: true });
    team.members.push({ userId, squadId });
    this.teams.push(team);
    return team;
  }

  delete(team: Team) {
    this.teams = this.teams.filter((other) => other !== team);
  }

  addSquad(
    { squads }: Team,
    squadName: string,
    { isPrivate = false, needCoachApproval = false }: Partial<Squad> = {},
  ) {
    const squad = {
      squadId: this.newId(),
      squadName,
      isPrivate,
      needCoachApproval,
      inviteToken: randomUUID(),
    };
    squads.push(squad);
    return squad;
  }

  /** Deletes a squad. Its players stay in the team without a squad. */
  deleteSquad(team: Team, squadId: number) {
    const isOfOtherSquad = (entry: { squadId: number | null }) => entry.squadId !== squadId;
    team.squads = team.squads.filter(isOfOtherSquad);
    team.invites = team.invites.filter(isOfOtherSquad);
    team.requests = team.requests.filter(isOfOtherSquad);
    for (const member of team.members) {
      if (member.squadId === squadId) {
        member.squadId = null;
      }
    }
  }

  /** Moves players of the team into a squad. With `WHOLE_TEAM`, players without a squad join the default one. */
  move({ members, squads }: Team, squadId: number, userIds: readonly number[]) {
    for (const member of members.filter(({ userId }) => userIds.includes(userId))) {
      member.squadId = squadId === WHOLE_TEAM ? (member.squadId ?? defaultSquadIdOf({ squads })) : squadId;
    }
  }

  join(team: Team, userId: number, squadId: number) {
    team.requests = team.requests.filter((request) => request.userId !== userId);
    if (!team.members.some((member) => member.userId === userId)) {
      team.members.push({ userId, squadId });
    }
  }

  leave(team: Team, userId: number) {
    team.members = team.members.filter((member) => member.userId !== userId);
  }

  invite(team: Team, email: string, squadId: number) {
    const known = team.invites.find((invite) => invite.email.toLowerCase() === email.toLowerCase());
    if (known) {
      return known;
    }
    const invite = { runvikTeamUserId: this.newId(), email, squadId, inviteToken: randomUUID() };
    team.invites.push(invite);
    return invite;
  }

  askToJoin(team: Team, userId: number, squadId: number) {
    if (!team.requests.some((request) => request.userId === userId)) {
      team.requests.push({ runvikTeamUserId: this.newId(), userId, squadId });
    }
  }

  /**
   * Finds the squad to which an invitation link leads. `personalInvite` is set if the link was mailed to one
   * person.
   */
  findInvitation(inviteToken: string) {
    for (const team of this.teams) {
      const squad = team.squads.find((candidate) => candidate.inviteToken === inviteToken);
      const personalInvite = team.invites.find((candidate) => candidate.inviteToken === inviteToken);
      const invitedTo = squad ?? team.squads.find(({ squadId }) => squadId === personalInvite?.squadId);
      if (invitedTo) {
        return { team, squad: invitedTo, personalInvite };
      }
    }
    return undefined;
  }

  private newId() {
    this.lastId += 1;
    return this.lastId;
  }

  /** Adds the team of the built-in accounts, with an open invitation and a request to join. */
  private addKestrelPark() {
    const team = this.create(coach, 'Kestrel Park', { squadName: SQUADS[0] });
    this.addSquad(team, SQUADS[1]);
    const squadIdOf = (name: string | null) =>
      team.squads.find(({ squadName }) => squadName === name)?.squadId ?? null;
    team.members = [{ userId: player.userId, squad: SQUADS[0] }, ...teammates]
      .filter(({ squad }) => squad !== 'wantsToJoin')
      .map(({ userId, squad }) => ({ userId, squadId: squadIdOf(squad) }));
    const defaultSquadId = defaultSquadIdOf(team);
    for (const { userId } of teammates.filter(({ squad }) => squad === 'wantsToJoin')) {
      this.askToJoin(team, userId, defaultSquadId);
    }
    this.invite(team, 'sinead.doyle@runvik.example', defaultSquadId);
  }
}

export const teamsOf = perServer((state) => new Teams(state));
