import { useEffect, useState } from 'react';

import { OrvelSolvyDeviceType } from '#connectivity/devices';
import { doesUserHaveDevice } from '#identity/privacy-common';
import { isFeatureUnlocked } from '#platform/configuration';
import { describeError, isStoreBuild } from '#platform/utilities';

import { pinTimeout } from '../features';
import { log } from '../log';
import { queryVoicePin } from './queryVoicePin';

async function shouldDisplayPinTimeoutFeature(): Promise<boolean> {
  if (!isStoreBuild()) return true;
  try {
    return await isFeatureUnlocked(pinTimeout);
  } catch (error) {
    log.warn(`could not ask for the PIN time-out's treatment: ${describeError(error)}`);
    return false;
  }
}

/** Asked once, side by side. `hasVoicePin` is unset until its query has ended. */
export function useSayraFacts() {
  const [hasVoicePin, setHasVoicePin] = useState<boolean>();
  const [displayPinTimeOut, setDisplayPinTimeOut] = useState(false);
  const [hasBedsideDevice, setHasBedsideDevice] = useState(false);

  useEffect(() => {
    void queryVoicePin().then(setHasVoicePin);
    void shouldDisplayPinTimeoutFeature().then(setDisplayPinTimeOut);
    void doesUserHaveDevice(OrvelSolvyDeviceType).then(setHasBedsideDevice);
  }, []);

  return { hasVoicePin, displayPinTimeOut, hasBedsideDevice };
}
