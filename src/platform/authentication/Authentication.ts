import { NativeAuthentication } from '#native';
import { executeWithTimeout } from '#platform/utilities';

import { reportingFailure } from './errors/authErrorListeners';
import {
  clearCurrentPersonId,
  getCurrentPersonId,
  setCurrentPersonId,
} from './person/currentPerson';
import { isLoggedIn } from './session/isLoggedIn';
import { logIn, resumeSession } from './session/logIn';
import { finishLogOut, logOut } from './session/logOut';
import { oneAtATime } from './session/oneAtATime';
import { noteLeaving, noteStaying } from './session/phoneOwner';
import { hasUserSignedInBefore } from './session/signedInBefore';
import { accessToken, invalidateTokens } from './tokens/tokenCache';

/** The account's session and its current person. The phone's failures reach the caller as they are. */
export const Authentication = {
  /**
   * Opens the phone's sign-in page. If another account had the phone and never signed out, the
   * sign-out hooks run first, and this resolves when they are through.
   */
  logIn: oneAtATime(logIn),
  /**
   * For a start that finds the account signed in, before the first route is chosen: finishes a
   * sign-out or a change of account that a kill has cut short, and tells the store. Answers whether
   * the account is still signed in, and never rejects.
   */
  resumeSession,
  /**
   * Takes the band off the account, signs out, and resolves when the sign-out hooks are through.
   * If it rejects, the account is still signed in: with `SlowLogOutError` only for now.
   */
  logOut: oneAtATime(logOut),
  /** For what comes before a `logOut`: after a kill from here on, the next start signs out. */
  noteLogOut: noteLeaving,
  /** There will be no `logOut` after all. */
  dropNoteOfLogOut: noteStaying,
  /** For a start that finds nobody signed in: has the domains forget an account that had to. */
  finishLogOut,
  isLoggedIn,
  hasUserSignedInBefore,

  /** The current person's token, kept for half an hour: the value of the `map` header. */
  getAccessToken: accessToken.get,
  /** Any of the account's persons' token, whoever is current. It isn't kept. */
  getAccessTokenForPerson: (personId: string, context = ''): Promise<string> =>
    reportingFailure(() =>
      executeWithTimeout(() => NativeAuthentication.getAccessTokenForPerson(personId, context)),
    ),
  invalidateTokenCache: async (): Promise<void> => invalidateTokens(),

  getCurrentPersonId,
  setCurrentPersonId,
  clearCurrentPersonId,
  updatePinPreference: (personId: string, preference: string): Promise<void> =>
    reportingFailure(() => NativeAuthentication.updatePinPreference(personId, preference)),
};
