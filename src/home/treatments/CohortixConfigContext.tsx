import { createContext, use, useEffect, type PropsWithChildren } from 'react';

import { subscribeToPersonChange } from '#platform/authentication';
import { useBehaviorSubject } from '#platform/utilities';

import type { CohortixTreatment, TreatmentMap } from './CohortixInfo';
import { screenTreatments } from './cohortixProvider';

export const CohortixConfigContext = createContext<TreatmentMap | undefined>(undefined);

const askAgain = () => void screenTreatments.update();

/** Gives the treatments of the last run, and then those that the service names now. */
export function CohortixConfigProvider({ children }: PropsWithChildren) {
  const [treatments] = useBehaviorSubject(screenTreatments.treatments);

  useEffect(() => {
    askAgain();
    // Not at once: the last person's treatments are being cleared by another listener.
    return subscribeToPersonChange(() => void Promise.resolve().then(askAgain));
  }, []);

  return <CohortixConfigContext value={treatments}>{children}</CohortixConfigContext>;
}

/** Whether the experiment has that treatment, or nothing while that isn't known. */
export function useCohortixTreatmentEnrolled(
  key: string,
  treatment: CohortixTreatment,
): boolean | undefined {
  const entry = use(CohortixConfigContext)?.get(key);
  return entry && entry.treatment === treatment;
}
