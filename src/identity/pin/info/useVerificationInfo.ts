import { useRef, useState } from 'react';

import { usePageEvent } from '#core/navigation';
import { isPinFeatureEnabled } from '#identity/privacy-common';
import { isClientNetworkError } from '#identity/verification';
import { useAskAgain } from '#platform/loading';
import {
  PcaPersonAuthentication,
  PersonAuthentication,
  type PersonClaims,
  UserNotSignedInException,
} from '#platform/persons';
import { describeError, isKnownToBeOffline, Log } from '#platform/utilities';

export type VerificationInfo =
  | { status: 'loading' }
  | { status: 'failed'; isOffline: boolean }
  /** The person has no session on this phone, and without one the service tells nothing. */
  | { status: 'signedOut' }
  | { status: 'loaded'; claims: PersonClaims; showPinExperience: boolean; hasPin: boolean };

async function readVerificationInfo(): Promise<VerificationInfo> {
  try {
    const [claims, showPinExperience] = await Promise.all([
      PersonAuthentication.getClaims(),
      isPinFeatureEnabled(),
    ]);
    const hasPin =
      showPinExperience &&
      (await PcaPersonAuthentication.getPcaVerificationType()) === 'PCA_PIN_VERIFIED';
    return { status: 'loaded', claims, showPinExperience, hasPin };
  } catch (error) {
    if (error instanceof UserNotSignedInException) return { status: 'signedOut' };
    Log.warn('VerificationInfo', `It was not loaded: ${describeError(error)}`);
    const isOffline = isClientNetworkError(error) || (await isKnownToBeOffline());
    return { status: 'failed', isOffline };
  }
}

const MISSING = {
  loading: 'awaited',
  failed: 'failed',
  signedOut: undefined,
  loaded: undefined,
} as const;

/** Read whenever the page comes to the front: the pages above it change the claims. */
export function useVerificationInfo() {
  const [info, setInfo] = useState<VerificationInfo>({ status: 'loading' });
  const [isRefreshing, setIsRefreshing] = useState(false);
  const latestRead = useRef<Promise<VerificationInfo>>(undefined);

  async function read() {
    const reading = readVerificationInfo();
    latestRead.current = reading;
    const answer = await reading;
    if (latestRead.current !== reading) return;
    setInfo(answer);
    setIsRefreshing(false);
  }

  // Coming back from the help page must not end a sign-in that waits for its code.
  usePageEvent('didFocus', () => {
    if (info.status !== 'signedOut') void read();
  });

  /** For when what shows is known to be out of date. */
  function reload() {
    setInfo({ status: 'loading' });
    void read();
  }
  useAskAgain(MISSING[info.status], (isNetworkBack) => (isNetworkBack ? reload() : void read()));

  return {
    info,
    isRefreshing,
    /** What shows stays until the answer is there. */
    refresh: () => {
      setIsRefreshing(true);
      void read();
    },
    reload,
  };
}
