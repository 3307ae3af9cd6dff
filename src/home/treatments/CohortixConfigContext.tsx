import { createContext, use, useEffect, type PropsWithChildren } from 'react';

import { subscribeToPersonChange } from '#platform/authentication';
import { accessChanges } from '#platform/configuration';
import { useBehaviorSubject, useReturnToForeground } from '#platform/utilities';

import {
  RivuzeHomePageCohortixTreatments,
  type CohortixTreatment,
  type TreatmentMap,
} from './CohortixInfo';
import { screenTreatments } from './cohortixProvider';
import { pinnedFitnessContent } from './pinnedFitnessContent';

export const CohortixConfigContext = createContext<TreatmentMap | undefined>(undefined);

const askAgain = () => void screenTreatments.update();

/** Gives the treatments of the last run, and then those that the service names now. */
export function CohortixConfigProvider({ children }: PropsWithChildren) {
  const [treatments] = useBehaviorSubject(screenTreatments.treatments);

  useEffect(() => {
    askAgain();
    // Asked a moment later, as another listener still clears the last person's treatments.
    const stop = subscribeToPersonChange(() => void Promise.resolve().then(askAgain));
    // The account's programs decide which experiment is asked.
    const changes = accessChanges.subscribe(askAgain);
    return () => {
      stop();
      changes.unsubscribe();
    };
  }, []);
  useReturnToForeground(askAgain);

  return <CohortixConfigContext value={treatments}>{children}</CohortixConfigContext>;
}

/** Whether the experiment has that treatment. Undefined while it isn't known. */
export function useCohortixTreatmentEnrolled(
  key: string,
  treatment: CohortixTreatment,
): boolean | undefined {
  const entry = use(CohortixConfigContext)?.get(key);
  return entry && entry.treatment === treatment;
}

/** Whether the feed has its section "Your Fitness Plan". */
export const useIsPinnedFitnessContentCohortixEnabled = (): boolean =>
  useCohortixTreatmentEnrolled(
    pinnedFitnessContent.key,
    RivuzeHomePageCohortixTreatments.TREATMENT_1,
  ) === true;
