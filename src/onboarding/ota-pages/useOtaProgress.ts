import { useEffect, useState } from 'react';

import { oobeOtaManager } from '#onboarding/ota';

import { translateOtaState } from './OtaViewState';
import { countOtaCheck } from './telemetry';

const KINDS = { YES: 'Optional', NO: 'Forced', UNKNOWN: undefined } as const;

function readProgress() {
  return {
    state: translateOtaState(oobeOtaManager.getCurrentState(), oobeOtaManager.getErrorCount()),
    isBandAway: oobeOtaManager.isBandAway(),
    kind: KINDS[oobeOtaManager.getCurrentHopSkippable()],
  };
}

type OtaProgress = ReturnType<typeof readProgress>;

/** Counts the updates that begin on this page, by their type and result. */
function createOutcomeCounter() {
  const begun = new Set<'Optional' | 'Forced'>();
  let latestKind: OtaProgress['kind'];
  let latestType: OtaProgress['state']['type'] | undefined;

  return ({ state: { type }, kind }: OtaProgress) => {
    if (kind && !begun.has(kind)) {
      begun.add(kind);
      countOtaCheck(`${kind}EndToEndOtaStart`);
    }
    latestKind = kind ?? latestKind;
    if (type === latestType) return;
    latestType = type;

    if (type === 'Error') {
      countOtaCheck('FailureViewShown');
      countOtaCheck(`${latestKind ?? 'Forced'}OtaSuccessRate`, 0);
    } else if (type === 'Complete') {
      for (const one of begun) {
        countOtaCheck(`${one}EndToEndOtaSuccess`);
        countOtaCheck(`${one}OtaSuccessRate`);
      }
    }
  };
}

/** The state of the update. It ignores resets, so that the page stays as it is until it's left. */
export function useOtaProgress(): OtaProgress {
  const [progress, setProgress] = useState(readProgress);

  useEffect(() => {
    const countOutcome = createOutcomeCounter();
    function follow() {
      const now = readProgress();
      countOutcome(now);
      setProgress(now);
    }

    follow();
    oobeOtaManager.addOtaStateListener(follow);
    return () => oobeOtaManager.removeOtaStateListener(follow);
  }, []);

  return progress;
}
