import { useEffect, useRef, useState } from 'react';

import { whenIdle } from '#core/lifecycle';

import { runLogged } from '../runUnawaited';
import { NetworkError, presentLoginFlow } from '../shell/presentLoginFlow';
import { showRouteAfterSignIn } from '../start/firstRoute';
import { prepareForAccount } from '../start/preparation';

/** A failure shows after the sign-in, where it can be tried again. */
const prepareForSignIn = () => runLogged('Preparing for a sign-in', prepareForAccount);

export function useSignIn() {
  const [status, setStatus] = useState<'idle' | 'signingIn' | 'offline'>('idle');
  // A second press can come before the button is drawn as busy.
  const isUnderWay = useRef(false);

  // While the person reads the page, so that a press seldom waits.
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
      // Whoever cancels needs no word, and of other failures a toast has told.
      setStatus(error instanceof NetworkError ? 'offline' : 'idle');
    }
    isUnderWay.current = false;
  }

  return { status, signIn: () => void signIn() };
}
