import { useState } from 'react';

import { usePageEvent } from '#core/navigation';
import { isPinFeatureEnabled } from '#identity/privacy-common';
import { PcaPersonAuthentication, type PcaVerificationType } from '#platform/persons';

/** Read whenever the page comes to the front: the page above it may have set up a PIN. */
export function useVerificationType() {
  const [verificationType, setVerificationType] = useState<PcaVerificationType>();
  const [isLoading, setIsLoading] = useState(true);

  async function read() {
    try {
      if (await isPinFeatureEnabled()) {
        setVerificationType(await PcaPersonAuthentication.getPcaVerificationType());
      }
    } catch {
      // It only chooses a row's description, which stays as it was.
    } finally {
      setIsLoading(false);
    }
  }
  usePageEvent('didFocus', () => void read());

  function reload() {
    setIsLoading(true);
    return read();
  }

  return { verificationType, isLoading, reload };
}
