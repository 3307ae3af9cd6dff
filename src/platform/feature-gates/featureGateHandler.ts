import type { FeatureGateHandler } from '#platform/configuration';

import { featureAccessChecker, gamrelAccessChecker, programAccessChecker } from './accessCheckers';
import { featureGateManager } from './featureGateManager';

/**
 * The handler for all gates. Start-up installs it with `initializeFeatureGateHandler`. Other code
 * uses the configuration room.
 */
export const featureGateHandler: FeatureGateHandler = {
  ...gamrelAccessChecker,
  ...programAccessChecker,
  ...featureAccessChecker,
  ...featureGateManager,
};
