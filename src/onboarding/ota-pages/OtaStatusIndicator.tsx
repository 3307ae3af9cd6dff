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

/**
 * Whether the phone has a band. It's true until the storage was read, so that nobody is told to
 * charge by mistake.
 */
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
      // The key gives each error its own view, even if it follows a retry at once.
      return <Fragment key={state.errorCount}>{errorHandler(state.errorCount)}</Fragment>;
  }
}
