/*
 * Keeps track of whether someone is signed in and offers the two ways to change that. The phone is
 * asked once on mount; later changes come from signIn, signOut or the phone's own report that the
 * session has ended.
 */
import { useEffect, useRef, useState } from 'react';

import { NativeAuthentication, onAuthenticationError } from '#native';

import { strings } from './strings';

interface Session {
  status: 'unknown' | 'signedIn' | 'signedOut';
  /** What the last attempt to change the status ran into. */
  problem?: string;
}

export function authenticationCodeOf(error: unknown): unknown {
  return error instanceof Error && 'code' in error ? error.code : undefined;
}

function describeSignInFailure(error: unknown): string | undefined {
  const code = authenticationCodeOf(error);
  // Someone who cancels knows why they aren't signed in, so no problem is shown.
  if (code === 'USER_CANCELLED') return undefined;
  return code === 'NETWORK_ERROR' ? strings.sign_in_offline : strings.sign_in_failed;
}

export function useSession() {
  const [session, setSession] = useState<Session>({ status: 'unknown' });
  // A ref changes at once, so a second press is ignored even before the next render.
  const isSigningIn = useRef(false);

  useEffect(() => {
    NativeAuthentication.isLoggedIn().then(
      (isLoggedIn) => setSession({ status: isLoggedIn ? 'signedIn' : 'signedOut' }),
      () => setSession({ status: 'signedOut' }),
    );
    return onAuthenticationError(({ code }) => {
      if (code === 'USER_HAS_LOGGED_OUT') setSession({ status: 'signedOut' });
    });
  }, []);

  async function signIn() {
    if (isSigningIn.current) return;
    isSigningIn.current = true;
    try {
      await NativeAuthentication.logIn();
      // Replaces the whole session, which also removes an earlier problem.
      setSession({ status: 'signedIn' });
    } catch (error) {
      setSession({ status: 'signedOut', problem: describeSignInFailure(error) });
    }
    isSigningIn.current = false;
  }

  async function signOut() {
    try {
      await NativeAuthentication.logOut();
      setSession({ status: 'signedOut' });
    } catch {
      setSession({ status: 'signedIn', problem: strings.sign_out_failed });
    }
  }

  return { ...session, signIn, signOut };
}
