import { useRef, useState } from 'react';

import { isKnownToBeOffline } from '#platform/utilities';

import { logException, showNetworkErrorToast, showServiceErrorToast } from './persons/failures';

/** Runs a page's actions one at a time. Errors are logged and shown as a toast. */
export function useAction(name: string) {
  const [isRunning, setIsRunning] = useState(false);
  // A second tap may come before the page is redrawn.
  const isTaken = useRef(false);

  async function run(action: () => Promise<void>) {
    if (isTaken.current) return;
    isTaken.current = true;
    setIsRunning(true);
    try {
      await action();
    } catch (error) {
      logException(name, error);
      if (await isKnownToBeOffline()) showNetworkErrorToast();
      else showServiceErrorToast(error);
    } finally {
      isTaken.current = false;
      setIsRunning(false);
    }
  }

  return { isRunning, run: (action: () => Promise<void>) => void run(action) };
}
