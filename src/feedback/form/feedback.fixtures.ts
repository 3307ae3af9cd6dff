/*
 * Prepares the phone, the store and the feature gates for tests of the feedback form, and lets a
 * test choose the treatment that decides the routing.
 */
import {
  commonInit,
  commonManifestStore,
  dispatch,
  initializeStatumFromManifests,
} from '#core/store';
import { Authentication } from '#platform/authentication';
import { getFgsMigrationCohortixName, initializeFeatureGateHandler } from '#platform/configuration';
import { featureGateHandler } from '#platform/feature-gates';
import { simulatedPhone } from '#simulator/phone';

export async function preparePhone(options: Parameters<typeof simulatedPhone.reset>[0]) {
  simulatedPhone.reset(options);
  // The store must exist before `commonInit` is dispatched to it.
  initializeStatumFromManifests({ common: commonManifestStore });
  dispatch(commonInit());
  initializeFeatureGateHandler(featureGateHandler);
  // The handler and the token cache outlive a single test, so both are emptied here.
  featureGateHandler.clearFeatureMap();
  await Authentication.invalidateTokenCache();
}

export function setRouting(treatment: string): void {
  simulatedPhone.experiments.setTreatment(getFgsMigrationCohortixName(), treatment);
}
