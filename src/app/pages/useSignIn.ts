import { useEffect, useRef, useState } from 'react';

import { whenIdle } from '#core/lifecycle';

import { runLogged } from '../runUnawaited';
import { NetworkError, presentLoginFlow } from '../shell/presentLoginFlow';
import { showRouteAfterSignIn } from '../start/firstRoute';
import { prepareForAccount } from '../start/preparation';

/**
 * Prepares a sign-in. A failure is only logged, as it shows after the sign-in, where the person can
 * try again.
 */
const prepareForSignIn = () => runLogged('Preparing for a sign-in', prepareForAccount);

export function useSignIn() {
  const [status, setStatus] = useState<'idle' | 'signingIn' | 'offline'>('idle');
  // A second press may come before the button is drawn as busy.
  const isUnderWay = useRef(false);

  // This runs while the person reads the page, so that they seldom have to wait after the press.
  useEffect(() => void whenIdle().then(prepareForSignIn), []);

  async function signIn() {
    if (isUnderWay.current) return;
    isUnderWay.current = true;
    setStatus('signingIn');
    try {
      await prepareForSignIn();
      await presentLoginFlow();
      await showRouteAfterSignIn();
    } catch (error) {
      // People who cancel need no message, and for other failures a toast has been shown.
      setStatus(error instanceof NetworkError ? 'offline' : 'idle');
    }
    isUnderWay.current = false;
  }

  return { status, signIn: () => void signIn() };
}
