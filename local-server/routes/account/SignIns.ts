import { randomInt, randomUUID } from 'node:crypto';
import type { Account, ServerState } from '../../ServerState';
import { MINUTE_MS } from '../../season/clock';

const LINK_LIFE_MS = 15 * MINUTE_MS;
const CODE_LIFE_MS = 30 * MINUTE_MS;
const MAX_ATTEMPTS = 5;
const LOCK_MS = MINUTE_MS;

interface MailedLink {
  email: string;
  /** The account to create if the e-mail address has none when the link is opened. */
  newcomer: Partial<Account>;
  expires: number;
}

interface PasswordReset {
  email: string;
  code: string;
  expires: number;
}

/** Signs users in by password or by a mailed link, and resets their passwords. */
export class SignIns {
  private readonly links = new Map<string, MailedLink>();
  private readonly resets = new Map<string, PasswordReset>();
  /** The times at which wrong passwords were entered, by e-mail address in lower case. */
  private readonly failedAttempts = new Map<string, number[]>();

  constructor(private readonly state: ServerState) {}

  isLockedOut(email: string) {
    return this.recentFailures(email).length >= MAX_ATTEMPTS;
  }

  private recentFailures(email: string) {
    const since = Date.now() - LOCK_MS;
    return (this.failedAttempts.get(email.toLowerCase()) ?? []).filter((time) => time > since);
  }

  /** The account if the password is right, else null. */
  checkPassword(email: string, password: string) {
    const account = this.state.accountOfEmail(email);
    if (account && account.password !== null && account.password === password) {
      this.failedAttempts.delete(email.toLowerCase());
      return account;
    }
    this.failedAttempts.set(email.toLowerCase(), [...this.recentFailures(email), Date.now()]);
    return null;
  }

  newLinkKey(email: string, newcomer: Partial<Account>) {
    const key = randomUUID();
    this.links.set(key, { email, newcomer, expires: Date.now() + LINK_LIFE_MS });
    return key;
  }

  /** Signs in by a mailed link, which works only once. `isNew` is true if this has created the account. */
  redeemLink(key: string) {
    const link = this.links.get(key);
    this.links.delete(key);
    if (!link || link.expires < Date.now()) {
      return null;
    }
    const existing = this.state.accountOfEmail(link.email);
    return {
      account: existing ?? this.state.createAccount({ ...link.newcomer, email: link.email }),
      isNew: !existing,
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
    this.failedAttempts.delete(reset.email.toLowerCase());
    return true;
  }
}
