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
  /** The account doesn't have this person, or has none for whom a token could be issued. */
  | 'PERSON_NOT_FOUND'
  | 'UNKNOWN_ERROR';

export interface LogInResult {
  directedId: string;
}

/** The account's session, which the phone keeps after a restart. */
export interface AuthenticationModule {
  /**
   * Opens the phone's own sign-in page, and settles once that is gone. People may leave it for a code
   * in another application. If they come back by this one's icon, Android ends every activity above
   * `MainActivity`, which is "singleTask". So the page has to be in that, or in a task of its own.
   */
  logIn(): Promise<LogInResult>;
  logOut(): Promise<void>;
  /**
   * Whether an account is signed in. If a phone doesn't have this, there is one if it has an id.
   */
  isLoggedIn?(): Promise<boolean>;
  getDirectedId(): Promise<string>;

  /**
   * The current person's token, which is the `map` header of every request for health data. The
   * application keeps each token for half an hour. If a service has refused one, it asks again, and
   * then needs a new token.
   */
  getAccessToken(): Promise<string>;
  /**
   * The token of any of the account's persons. The context is empty, and nothing else is defined
   * for it.
   */
  getAccessTokenForPerson(personId: string, context: string): Promise<string>;
  getAccountAccessToken(): Promise<string>;
  /**
   * The login service's token. The application asks for it at each start, but doesn't use it yet.
   */
  getQsnKvtAccessToken(): Promise<string>;
  /** The account's session cookies, as the text of a `Cookie` header. */
  getCustomerMapCookies(): Promise<string>;

  /**
   * The current person's id. Null until it's set, and after a sign-out. The phone keeps it after a
   * restart, and after the service has ended the session: if the same account signs in again, nobody
   * has to set up their band anew.
   */
  getCurrentPersonId(): Promise<string | null>;
  /** Changes the current person. From then on, `getAccessToken` returns their token. */
  setCurrentPersonId(personId: string): Promise<void>;
  clearCurrentPersonId(): Promise<void>;
  /** Changes a PIN preference. Nobody calls it yet, so its values aren't defined. */
  updatePinPreference(personId: string, preference: string): Promise<void>;
}

export interface AuthenticationEvents {
  /** A failure that isn't the result of a call, such as a session that the service has ended. */
  AuthenticationError: { code: string };
}

export const NativeAuthentication = nativeModule<AuthenticationModule>('Authentication');

export const onAuthenticationError = nativeEvent<AuthenticationEvents['AuthenticationError']>(
  'Authentication',
  'AuthenticationError',
  v.object({ code: v.string() }),
);
