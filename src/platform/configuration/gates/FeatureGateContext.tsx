import { createContext, useEffect, useState, type ReactNode } from 'react';

import { subscribeToPersonChange } from '#platform/authentication';
import { useBehaviorSubject } from '#platform/utilities';

import { ALL_FEATURES, type FeatureNotification, type FeatureTreatments } from '../treatments';
import { handlerSubject } from './installedHandler';

const NONE: FeatureTreatments = { treatmentData: {} };

/** All treatments of the account. Empty until they have arrived. */
export const FeatureGateContext = createContext(NONE);

export function FeatureGateContextProvider({ children }: { children: ReactNode }) {
  const [handler] = useBehaviorSubject(handlerSubject);
  const [treatments, setTreatments] = useState(NONE);

  useEffect(() => subscribeToPersonChange(() => setTreatments(NONE)), []);

  useEffect(() => {
    function take({ featureName, treatment }: FeatureNotification) {
      setTreatments(({ treatmentData }) => ({
        treatmentData: { ...treatmentData, [featureName]: treatment },
      }));
    }

    handler?.addFeatureNotificationHandler(ALL_FEATURES, take);
    return () => handler?.removeFeatureNotificationHandler(ALL_FEATURES, take);
  }, [handler]);

  return <FeatureGateContext value={treatments}>{children}</FeatureGateContext>;
}
