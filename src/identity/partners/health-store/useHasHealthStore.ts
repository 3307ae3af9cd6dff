import { useEffect, useState } from 'react';

import { ThirdPartyHealthDataModule } from '#connectivity/accessory';

import { thirdPartyHealthDataMetrics } from '../metrics';

/** Whether the phone has a health store. Undefined until it has answered. */
export function useHasHealthStore(): boolean | undefined {
  const [hasHealthStore, setHasHealthStore] = useState<boolean>();

  useEffect(() => {
    ThirdPartyHealthDataModule.isOSFitnessDataModuleAvailable().then(
      setHasHealthStore,
      (error: unknown) => {
        thirdPartyHealthDataMetrics.recordError('CheckAvailability', error);
        setHasHealthStore(false);
      },
    );
  }, []);

  return hasHealthStore;
}
