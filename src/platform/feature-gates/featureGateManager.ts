import { Authentication } from '#platform/authentication';
import type { FeatureGateManager } from '#platform/configuration';

import { forgetAssignments, getAssignments } from './assignments';
import { isOnline } from './fetchAssignments';
import { initFeatureUpdated } from './initFeatureUpdated';
import {
  addFeatureNotificationHandler,
  getKnownTreatments,
  removeFeatureNotificationHandler,
} from './treatments';

/** Features must not come and go with the network: without the service, its last answer holds. */
async function getTreatments() {
  try {
    return (await getAssignments())?.treatments;
  } catch (error) {
    const known = getKnownTreatments();
    if (known) return known;
    throw error;
  }
}

export const featureGateManager: FeatureGateManager = {
  async getFeatureTreatments({ features }) {
    const treatments = [...((await getTreatments()) ?? [])];
    const wanted = treatments.filter(([name]) => features.some((feature) => feature.name === name));
    return { treatmentData: Object.fromEntries(wanted) };
  },

  // One request brings everything, so a list of features is refreshed as "all" is.
  async refreshFeatureTreatments() {
    forgetAssignments();
    await getAssignments();
  },

  addFeatureNotificationHandler,
  removeFeatureNotificationHandler,
  getRegisteredFeatures: () => Array.from(getKnownTreatments() ?? [], ([name]) => ({ name })),
  canInvokeServiceCall: async () => (await Authentication.isLoggedIn()) && isOnline(),
  initFeatureUpdated,
  getServiceOpaqueContext: async () => (await getAssignments())?.opaqueContext,
};
