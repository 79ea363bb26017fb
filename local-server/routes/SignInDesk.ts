import { randomInt, randomUUID } from 'node:crypto';
import { newAccount } from '../data/accounts';
import type { Account, ServerState } from '../ServerState';

const MINUTE_MS = 60_000;
const LINK_LIFE_MS = 15 * MINUTE_MS;
const CODE_LIFE_MS = 30 * MINUTE_MS;
const MOST_ATTEMPTS = 5;

interface MailedLink {
  email: string;
  /** Becomes an account when nobody has the address by the time the link is opened. */
  newcomer: Partial<Account>;
  expires: number;
}

interface PasswordReset {
  email: string;
  code: string;
  expires: number;
}

/** What is under way between a user's wish to get in and his session. */
export class SignInDesk {
  private readonly links = new Map<string, MailedLink>();
  private readonly resets = new Map<string, PasswordReset>();
  private readonly failedAttempts = new Map<string, number>();

  constructor(private readonly state: ServerState) {}

  register(known: Partial<Account>) {
    const lastId = Math.max(0, ...this.state.accounts.map(({ userId }) => userId));
    return this.state.addAccount(newAccount(lastId + 1, known));
  }

  isLockedOut(email: string) {
    return (this.failedAttempts.get(email) ?? 0) >= MOST_ATTEMPTS;
  }

  /** The account when the password is its own. */
  checkPassword(email: string, password: string) {
    const account = this.state.accountOfEmail(email);
    if (account && account.password !== null && account.password === password) {
      this.failedAttempts.delete(email);
      return account;
    }
    this.failedAttempts.set(email, (this.failedAttempts.get(email) ?? 0) + 1);
    return null;
  }

  newLinkKey(email: string, newcomer: Partial<Account>) {
    const key = randomUUID();
    this.links.set(key, { email, newcomer, expires: Date.now() + LINK_LIFE_MS });
    return key;
  }

  /** A link opens once; `isNew` when it has made the account. */
  redeemLink(key: string) {
    const link = this.links.get(key);
    this.links.delete(key);
    if (!link || link.expires < Date.now()) {
      return null;
    }
    const known = this.state.accountOfEmail(link.email);
    return {
      account: known ?? this.register({ ...link.newcomer, email: link.email }),
      isNew: !known,
    };
  }

  startReset(email: string) {
    const token = randomUUID();
    const reset = {
      email,
      code: String(randomInt(1_000_000)).padStart(6, '0'),
      expires: Date.now() + CODE_LIFE_MS,
    };
    this.resets.set(token, reset);
    return { token, ...reset };
  }

  finishReset(token: string, code: string, password: string) {
    const reset = this.resets.get(token);
    const account = reset && this.state.accountOfEmail(reset.email);
    if (!account || reset.code !== code || reset.expires < Date.now()) {
      return false;
    }
    this.resets.delete(token);
    account.password = password;
    return true;
  }
}
