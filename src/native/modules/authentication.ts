import * as v from 'valibot';

import { nativeEvent } from '../nativeEvent';
import { nativeModule } from '../nativeModule';

/** The `code` of the error that an operation of the module rejects with. */
export type AuthenticationErrorCode =
  | 'USER_CANCELLED'
  | 'NETWORK_ERROR'
  /** The service has ended the session. */
  | 'USER_HAS_LOGGED_OUT'
  | 'NOT_LOGGED_IN'
  /** The account has no such person, or none to issue a token for. */
  | 'PERSON_NOT_FOUND'
  | 'UNKNOWN_ERROR';

export interface LogInResult {
  directedId: string;
}

/** The account's session, which the phone keeps across starts. */
export interface AuthenticationModule {
  /** Opens the phone's own sign-in page, and settles when that closes. */
  logIn(): Promise<LogInResult>;
  logOut(): Promise<void>;
  /** Without it, an account is signed in that has an id. */
  isLoggedIn?(): Promise<boolean>;
  getDirectedId(): Promise<string>;

  /**
   * The current person's token: the `map` header of every request for health data. The application keeps
   * each token for half an hour. It asks again once a service has refused one, and needs another then.
   */
  getAccessToken(): Promise<string>;
  /** The same for any of the account's persons. The context is empty: what else it may be is open. */
  getAccessTokenForPerson(personId: string, context: string): Promise<string>;
  getAccountAccessToken(): Promise<string>;
  /** The login service's token. It's asked for at each start, and nobody uses it yet. */
  getQsnKvtAccessToken(): Promise<string>;
  /** The account's session cookies, as the text of a `Cookie` header. */
  getCustomerMapCookies(): Promise<string>;

  /** Null until it's set, and after a sign-out. The phone keeps it across starts. */
  getCurrentPersonId(): Promise<string | null>;
  /** From then on, `getAccessToken` answers this person's token. */
  setCurrentPersonId(personId: string): Promise<void>;
  clearCurrentPersonId(): Promise<void>;
  /** Nobody calls it yet, so what a preference may be is open. */
  updatePinPreference(personId: string, preference: string): Promise<void>;
}

export interface AuthenticationEvents {
  /** A failure that no call asked for, such as a session that the service has ended. */
  AuthenticationError: { code: string };
}

export const NativeAuthentication = nativeModule<AuthenticationModule>('Authentication');

export const onAuthenticationError = nativeEvent<AuthenticationEvents['AuthenticationError']>(
  'Authentication',
  'AuthenticationError',
  v.object({ code: v.string() }),
);
