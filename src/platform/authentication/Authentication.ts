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

/** The account's session and its current person. Callers get the phone's errors unchanged. */
export const Authentication = {
  /**
   * Opens the phone's sign-in page. If another account used the phone and never signed out, its
   * sign-out hooks run first, and this resolves after them.
   */
  logIn: oneAtATime(logIn),
  /**
   * Continues the session of an account that is signed in. Call it at the start, before the first
   * route is chosen. It finishes a sign-out or a change of account that a kill has interrupted, and
   * updates the store. Answers whether the account is still signed in, and never rejects.
   */
  resumeSession,
  /**
   * Removes the band from the account, signs out, and resolves after the sign-out hooks. If it
   * rejects, the account is still signed in. After a `SlowLogOutError`, the sign-out continues.
   */
  logOut: oneAtATime(logOut),
  /**
   * Notes a sign-out before `logOut` is called. After a kill from here on, the next start signs
   * out.
   */
  noteLogOut: noteLeaving,
  /** Removes that note, because there will be no `logOut`. */
  dropNoteOfLogOut: noteStaying,
  /**
   * Finishes a sign-out at a start without a signed-in account: the domains delete their data of an
   * account that was leaving.
   */
  finishLogOut,
  isLoggedIn,
  hasUserSignedInBefore,

  /** The current person's token for the `map` header, cached for half an hour. */
  getAccessToken: accessToken.get,
  /** The token of any person of the account, even if they aren't current. It isn't cached. */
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
