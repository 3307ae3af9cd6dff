import type { FeatureGateHandler } from '#platform/configuration';

import { featureAccessChecker, gamrelAccessChecker, programAccessChecker } from './accessCheckers';
import { featureGateManager } from './featureGateManager';

/** Start-up installs it with `initializeFeatureGateHandler`. Everybody else asks configuration. */
export const featureGateHandler: FeatureGateHandler = {
  ...gamrelAccessChecker,
  ...programAccessChecker,
  ...featureAccessChecker,
  ...featureGateManager,
};
