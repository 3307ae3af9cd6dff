import { createPersonMemory } from '#platform/authentication';
import {
  addFeatureNotificationHandler,
  ALL_FEATURES,
  type TreatmentData,
} from '#platform/configuration';

import { DeviceBasedHomepageExperienceFeature } from './features';

const treatments = createPersonMemory<TreatmentData>(() => ({}));

/** The person's treatments, as far as they have arrived. */
export const getResolvedTreatments = treatments.get;

function isExperienceLocked(): boolean {
  const { featureName, lockedTreatments } = DeviceBasedHomepageExperienceFeature;
  return lockedTreatments.includes(treatments.get()[featureName] ?? '');
}

/** Keeps the treatments from now on, and tells when the device-based experience comes or goes. */
export function followTreatments(onExperienceTurned: () => void): void {
  addFeatureNotificationHandler(ALL_FEATURES, ({ featureName, treatment }) => {
    const wasLocked = isExperienceLocked();
    treatments.set({ ...treatments.get(), [featureName]: treatment });
    // Called a moment later, as the other treatments of the same answer are still being told.
    if (isExperienceLocked() !== wasLocked) void Promise.resolve().then(onExperienceTurned);
  });
}
