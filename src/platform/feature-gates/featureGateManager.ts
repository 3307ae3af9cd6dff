import { Authentication } from '#platform/authentication';
import type { FeatureGateManager } from '#platform/configuration';

import {
  forgetAssignments,
  getAssignments,
  getLastAssignments,
  isServiceAnswering,
  loadAssignments,
} from './assignments';
import { isOnline } from './fetchAssignments';
import { initFeatureUpdated } from './initFeatureUpdated';
import { addFeatureNotificationHandler, removeFeatureNotificationHandler } from './treatments';

export const featureGateManager: FeatureGateManager = {
  async getFeatureTreatments({ features }) {
    const treatments = Object.entries((await getAssignments())?.treatments ?? {});
    const wanted = treatments.filter(([name]) => features.some((feature) => feature.name === name));
    return { treatmentData: Object.fromEntries(wanted) };
  },

  // A single request loads everything, so a list of features is refreshed like "all".
  async refreshFeatureTreatments() {
    forgetAssignments();
    await loadAssignments();
  },

  addFeatureNotificationHandler,
  removeFeatureNotificationHandler,
  getRegisteredFeatures: () =>
    Object.keys(getLastAssignments()?.treatments ?? {}).map((name) => ({ name })),
  isServiceAnswering,
  canInvokeServiceCall: async () => (await Authentication.isLoggedIn()) && isOnline(),
  initFeatureUpdated,
  getServiceOpaqueContext: async () => (await getAssignments())?.opaqueContext,
};
