import { listenToMicStatus } from '#connectivity/accessory';
import {
  initializeDeviceInformationHandler,
  startListeningToDeviceChangeEvents,
} from '#connectivity/devices';
import { initializeDataDeletion } from '#core/data-deletion';
import { followDays, initializeLifecycleManager, whenSeen } from '#core/lifecycle';
import type { DomainManifest } from '#core/manifest';
import { registerAttributeGetter } from '#platform/analytics';
import {
  initFeatureUpdated,
  initializeFeatureGateHandler,
  type FeatureGateHandler,
} from '#platform/configuration';
import { setRegisteredPivotProviders, type PivotProvider } from '#platform/metrics';
import { restoreNotificationIds } from '#platform/notifications';
import { getTELVOSyncInformation, registerAppStateInteractions } from '#platform/usage';
import { initRivuzeNetwork, reportBuildSettings, trackAppStateChanges } from '#platform/utilities';
import { initializeSettings } from '#settings/stored';
import { allowFontScaling } from '#ui/text';

import { runUnawaited } from '../runUnawaited';
import { initializeExperimentCohortixAnalyticsReporting } from './experimentReporting';
import { getCachedNetworkTypeForAnalytics } from './getCachedNetworkTypeForAnalytics';
import { platformManifest } from './platformManifest';

interface PlatformOptions {
  manifests: Iterable<DomainManifest>;
  featureGateHandler: FeatureGateHandler;
  registeredPivotProviders: PivotProvider[];
  deviceInformationHandler: Parameters<typeof initializeDeviceInformationHandler>[0];
}

function provideInitManifests(manifests: Iterable<DomainManifest>): void {
  for (const { name, initialize } of manifests) {
    if (initialize) runUnawaited(`Initializing ${name}`, initialize);
  }
}

/**
 * Starts the services and listeners that even the sign-in page needs. The others are in
 * `accountServices`. It only waits for the few records that are needed at once.
 */
export async function initializePlatform(options: PlatformOptions): Promise<void> {
  const { manifests } = options;

  initRivuzeNetwork();
  trackAppStateChanges();
  initializeLifecycleManager([...manifests, platformManifest]);
  followDays();
  initializeDataDeletion(manifests);
  initializeFeatureGateHandler(options.featureGateHandler);
  setRegisteredPivotProviders(options.registeredPivotProviders);
  initializeDeviceInformationHandler(options.deviceInformationHandler);
  registerAttributeGetter(getCachedNetworkTypeForAnalytics);
  allowFontScaling(false);

  // These steps may use everything above. If one fails, the next still starts.
  const steps = {
    reportBuildSettings,
    registerAppStateInteractions,
    initFeatureUpdated: () => whenSeen().then(initFeatureUpdated),
    listenToMicStatus,
    provideInitManifests: () => provideInitManifests(manifests),
    initializeExperimentCohortixAnalyticsReporting,
    startListeningToDeviceChangeEvents,
  };
  for (const [name, step] of Object.entries(steps)) runUnawaited(name, step);

  await Promise.all([initializeSettings(), getTELVOSyncInformation(), restoreNotificationIds()]);
}
