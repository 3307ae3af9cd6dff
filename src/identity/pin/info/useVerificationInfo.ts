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
  /** The request has failed. The facts are the last known ones, if there are any. */
  | { status: 'failed'; isOffline: boolean; facts?: Facts }
  /** The person has no session on this phone, so the service refuses the request. */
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

/**
 * Loads the verification info. It's reloaded at each return to the page, as pages above it or other
 * phones may have changed it.
 */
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
  // This doesn't reload while the person signs in, as returning from the help page, or with the
  // code, must not end that.
  useReturn(() => {
    if (info.status !== 'signedOut') void read();
  });

  /** Loads the info again, and hides the old one, as it's known to be outdated. */
  function reload() {
    setInfo({ status: 'loading' });
    void read();
  }
  useAskAgain(MISSING[info.status], (isNetworkBack) => {
    // When the network returns, the error about it has to disappear.
    if (isNetworkBack && !info.facts) reload();
    else void read();
  });

  return {
    info,
    isRefreshing,
    /** Loads the info again. The old one stays until the answer arrives. */
    refresh: () => {
      setIsRefreshing(true);
      void read();
    },
    reload,
  };
}
