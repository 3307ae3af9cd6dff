import { useState } from 'react';

import { isKnownToBeOffline } from '#platform/utilities';

import { removeAsConfirmed, removeOnceOnline, type RemovalProps } from './removeAsConfirmed';

export function useRemoval(props: RemovalProps) {
  const [step, setStep] = useState<'asking' | 'removing' | 'offline'>('asking');

  function close() {
    setStep('asking');
    props.dismissModal();
  }

  async function confirm() {
    setStep('removing');
    if (await isKnownToBeOffline()) {
      await removeOnceOnline(props);
      return setStep('offline');
    }

    await removeAsConfirmed({ ...props, dismissModal: close });
  }

  return { step, confirm: () => void confirm(), close };
}
