import { useEffect, useEffectEvent, useRef, useState } from 'react';
import * as v from 'valibot';

import { isPinFeatureEnabled } from '#identity/privacy-common';
import { isClientNetworkError } from '#identity/verification';
import { createPersonCheck } from '#platform/authentication';
import { createLastAnswers, useAskAgain, useReturn } from '#platform/loading';
import {
  PcaPersonAuthentication,
  PersonAuthentication,
  UserNotSignedInException,
} from '#platform/persons';
import { describeError, ifReadable, isKnownToBeOffline, Log } from '#platform/utilities';

const Facts = v.object({
  claims: v.object({
    userName: ifReadable(v.string()),
    email: ifReadable(v.string()),
    phoneNumber: ifReadable(v.string()),
  }),
  showPinExperience: v.boolean(),
  hasPin: v.boolean(),
});
type Facts = v.InferOutput<typeof Facts>;

export type VerificationInfo =
  | { status: 'loading'; facts?: undefined }
  /** The facts are those that were known last, if any were. */
  | { status: 'failed'; isOffline: boolean; facts?: Facts }
  /** The person has no session on this phone, and without one the service tells nothing. */
  | { status: 'signedOut'; facts?: undefined }
  | { status: 'loaded'; facts: Facts };

const lastFacts = createLastAnswers('verificationInfo', Facts);

async function readVerificationInfo(): Promise<VerificationInfo> {
  const last = lastFacts.open();
  const ensureSamePerson = createPersonCheck();
  try {
    const [claims, showPinExperience] = await Promise.all([
      PersonAuthentication.getClaims(),
      isPinFeatureEnabled(),
    ]);
    const hasPin =
      showPinExperience &&
      (await PcaPersonAuthentication.getPcaVerificationType()) === 'PCA_PIN_VERIFIED';
    const facts = { claims, showPinExperience, hasPin };
    ensureSamePerson();
    void last.keep(facts);
    return { status: 'loaded', facts };
  } catch (error) {
    if (error instanceof UserNotSignedInException) {
      void lastFacts.forget();
      return { status: 'signedOut' };
    }
    Log.warn('VerificationInfo', `It was not loaded: ${describeError(error)}`);
    const isOffline = isClientNetworkError(error) || (await isKnownToBeOffline());
    return { status: 'failed', isOffline, facts: await last.recall() };
  }
}

const MISSING: Partial<Record<VerificationInfo['status'], 'awaited' | 'failed'>> = {
  loading: 'awaited',
  failed: 'failed',
};

/** Read at each return to the page: those above it change the claims, and so do other phones. */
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

  const begin = useEffectEvent(read);
  useEffect(() => void begin(), []);
  // Coming back from the help page, or with the code, must not end a sign-in that waits for it.
  useReturn(() => {
    if (info.status !== 'signedOut') void read();
  });

  /** For when what shows is known to be out of date. */
  function reload() {
    setInfo({ status: 'loading' });
    void read();
  }
  useAskAgain(MISSING[info.status], (isNetworkBack) => {
    // An error about the network would be untrue by now.
    if (isNetworkBack && !info.facts) reload();
    else void read();
  });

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
