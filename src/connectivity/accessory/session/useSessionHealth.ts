import { useEffect, useState } from 'react';

import { describeError } from '#platform/utilities';

import { storageLog } from '../logs';
import { UNKNOWN_HEALTH, type SessionHealth } from './SessionHealth';
import { addSessionHealthObserver, getStoredSessionHealth } from './storedSessionHealth';

/**
 * The health of the band's session: "Unknown" at first, then the stored health, then each change.
 */
export function useSessionHealth(): SessionHealth {
  const [stored, setStored] = useState(UNKNOWN_HEALTH);
  // Reported health is kept separately, so that a slow first read can't replace it.
  const [reported, setReported] = useState<SessionHealth>();

  useEffect(() => {
    getStoredSessionHealth().then(setStored, (error: unknown) =>
      storageLog.error(`The session's health can't be read: ${describeError(error)}`),
    );
    return addSessionHealthObserver(setReported);
  }, []);

  return reported ?? stored;
}
