import { useRef, useState } from 'react';

import { NetworkError, presentLoginFlow } from '../shell/presentLoginFlow';
import { showRouteAfterSignIn } from '../startup/firstRoute';

export function useSignIn() {
  const [status, setStatus] = useState<'idle' | 'signingIn' | 'offline'>('idle');
  // A second press can come before the button is drawn as busy.
  const isUnderWay = useRef(false);

  async function signIn() {
    if (isUnderWay.current) return;
    isUnderWay.current = true;
    setStatus('signingIn');
    try {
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
