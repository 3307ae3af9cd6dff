import { useEffect, useState } from 'react';

import { OobeWaitingPage } from '#onboarding/frame';
import { getOptionalOtaAccepted, oobeOtaManager, setOptionalOtaAccepted } from '#onboarding/ota';
import { logFailure } from '#onboarding/progress';
import { executeWithTimeout } from '#platform/utilities';

import { OptionalOtaCheckView } from './OptionalOtaCheckView';
import { usePokeOnReturn } from './poking';
import { PureOtaCheckView } from './PureOtaCheckView';
import { countOtaCheck } from './telemetry';
import { useOtaProgress } from './useOtaProgress';
import { BandAwayView } from './views/BandAwayView';

function storeAccepted(isAccepted: boolean): void {
  setOptionalOtaAccepted(isAccepted).catch(logFailure('Storing the answer to the update'));
}

function retry(metric: 'RetryForced' | 'RetryOptional'): void {
  countOtaCheck(metric);
  void oobeOtaManager.retry();
}

/** The firmware page. It shows the progress, and passes on the answers. */
export function OtaCheckView({ onComplete }: { onComplete: () => void }) {
  const { state, isBandAway, kind } = useOtaProgress();
  const [previouslyAccepted, setPreviouslyAccepted] = useState<boolean>();
  usePokeOnReturn();

  useEffect(() => {
    void executeWithTimeout(getOptionalOtaAccepted)
      .catch(logFailure('Reading the answer to the update'))
      .then((isAccepted) => setPreviouslyAccepted(isAccepted === true));
  }, []);

  function updateNow() {
    countOtaCheck('AcceptOptional');
    oobeOtaManager.setOptionalOTASkippedByUser(false);
    setPreviouslyAccepted(true);
    storeAccepted(true);
  }

  function updateLater() {
    countOtaCheck('AcceptOptional', 0);
    oobeOtaManager.setOptionalOTASkippedByUser(true);
    leave();
  }

  function leave() {
    // The answer is deleted, as it was only for this band.
    storeAccepted(false);
    onComplete();
  }

  if (kind !== 'Optional') {
    const page = (
      <PureOtaCheckView
        state={state}
        onComplete={leave}
        onRetryButton={() => retry('RetryForced')}
      />
    );
    return isBandAway ? <BandAwayView advice={page} /> : page;
  }
  if (previouslyAccepted === undefined) return <OobeWaitingPage />;
  const page = (
    <OptionalOtaCheckView
      state={state}
      previouslyAccepted={previouslyAccepted}
      onComplete={leave}
      onRetry={() => retry('RetryOptional')}
      onError={() => countOtaCheck('OptionalOtaError')}
      onUpdateNowSelected={updateNow}
      onUpdateLaterSelected={updateLater}
    />
  );
  return isBandAway && previouslyAccepted ? (
    <BandAwayView advice={page} onSkip={updateLater} />
  ) : (
    page
  );
}
