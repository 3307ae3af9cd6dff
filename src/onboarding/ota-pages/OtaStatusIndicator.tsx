import { Fragment, useEffect, useState, type ReactNode } from 'react';

import { getStoredAccessory } from '#connectivity/accessory';
import { logFailure } from '#onboarding/progress';

import type { OtaViewState } from './OtaViewState';
import { LowBatteryView } from './views/LowBatteryView';
import { CompleteView, InProgressView } from './views/progressViews';

interface OtaStatusIndicatorProps {
  state: OtaViewState;
  hasAccessory: boolean;
  errorHandler: (errorCount: number) => ReactNode;
  onComplete: () => void;
}

/** Yes, until the storage says otherwise: nobody is told to charge for the moment of a read. */
export function useHasAccessory(): boolean {
  const [hasAccessory, setHasAccessory] = useState(true);

  useEffect(() => {
    getStoredAccessory().then(
      (band) => setHasAccessory(band !== null),
      logFailure('Reading the stored band'),
    );
  }, []);

  return hasAccessory;
}

export function OtaStatusIndicator({
  state,
  hasAccessory,
  errorHandler,
  onComplete,
}: OtaStatusIndicatorProps) {
  if (!hasAccessory) return <LowBatteryView />;

  switch (state.type) {
    case 'InProgress':
      return <InProgressView />;
    case 'Complete':
      return <CompleteView onComplete={onComplete} />;
    case 'BatteryLow':
      return <LowBatteryView />;
    case 'Error':
      // Each error gets a view of its own, also when it follows a retry at once.
      return <Fragment key={state.errorCount}>{errorHandler(state.errorCount)}</Fragment>;
  }
}
