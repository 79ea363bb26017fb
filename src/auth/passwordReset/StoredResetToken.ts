/** A password reset whose e-mailed code has not been used yet. */
export interface StoredResetToken {
  token: string;
  /** When the code expires, in Unix seconds. */
  timestamp: number;
  /** The server that holds the account: the new password goes there. */
  userServerEndpoint: string;
}
