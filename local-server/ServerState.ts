import { randomUUID } from 'node:crypto';
import { newAccount } from './data/accounts';

interface TeamInfo {
  teamName: string;
  coachFirstName: string;
  coachLastName: string;
}

/** A user's account, with what the server tells the app about its owner. */
export interface Account {
  userId: number;
  playerId: number;
  email: string;
  /** Null for somebody who never chose one. */
  password: string | null;
  firstName: string;
  lastName: string;
  country: string | null;
  region: string;
  userType: number;
  isDemo: boolean;
  isCoach: boolean;
  isLiveAppUser: boolean;
  isKiosk: boolean;
  language: string | null;
  /** Whether the user owns a pod. */
  isKinetagUser: boolean;
  hasHadDeviceConnected: boolean;
  isProfileComplete: boolean;
  initialDefaultSportSet: boolean;
  isTeamPrivate: boolean;
  /** Whether the app may ask the user to rate it in the app store. */
  mayAskForRating: boolean;
  /** Whether the user may send their pod single commands. */
  isDebugger: boolean;
  /** The user who manages this account; -1 for one that manages itself. */
  ownerId: number;
  /** The coach's team to which this player was invited. */
  teamInfo: TeamInfo | null;
  /** True once the owner has deleted the account. */
  isInactive: boolean;
}

export interface Mail {
  to: string;
  subject: string;
  /** The code, the link or the message that the e-mail contains. */
  content: string;
}

/** The server's data, in memory: what the app saves comes back until the server stops. */
export class ServerState {
  readonly accounts: Account[] = [];
  readonly mails: Mail[] = [];
  private readonly userIdsByToken = new Map<string, number>();

  constructor(private readonly log: (line: string) => void = () => {}) {}

  addAccount(account: Account) {
    this.accounts.push(account);
    return account;
  }

  /** Creates an account for a new user. */
  createAccount(details: Partial<Account>) {
    const lastId = Math.max(0, ...this.accounts.map(({ userId }) => userId));
    return this.addAccount(newAccount(lastId + 1, details));
  }

  accountOfEmail(email: string) {
    return this.accounts.find(
      (account) => !account.isInactive && account.email.toLowerCase() === email.trim().toLowerCase(),
    );
  }

  accountOfUser(userId: number | undefined) {
    return this.accounts.find((account) => account.userId === userId);
  }

  accountOfPlayer(playerId: number) {
    return this.accounts.find((account) => account.playerId === playerId);
  }

  /** A new session token: the user's id, a colon and a secret. */
  newToken(account: Account) {
    const token = `${account.userId}:${randomUUID()}`;
    this.userIdsByToken.set(token, account.userId);
    return token;
  }

  accountOfToken(token: string | undefined) {
    return this.accountOfUser(this.userIdsByToken.get(token ?? ''));
  }

  /** Ends every session of a user, as an administrator could. */
  revokeTokens(userId: number) {
    for (const [token, owner] of this.userIdsByToken) {
      if (owner === userId) {
        this.userIdsByToken.delete(token);
      }
    }
  }

  /** Prints the e-mail on the server's console instead of sending it. */
  send(mail: Mail) {
    this.mails.push(mail);
    this.log(`\nE-mail to ${mail.to}: ${mail.subject}\n  ${mail.content}\n`);
  }
}

/** Keeps a separate value for each server, because a test run starts many servers in one process. */
export const perServer = <Value>(create: (state: ServerState) => Value) => {
  const values = new WeakMap<ServerState, Value>();
  return (state: ServerState) => {
    const value = values.get(state) ?? create(state);
    values.set(state, value);
    return value;
  };
};
