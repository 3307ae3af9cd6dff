import { deviceInformationHandler } from '#connectivity/devices';
import {
  hasUserCompletedOobe,
  shouldNavigateToLoggedOutPage,
} from '#connectivity/onboarding-status';
import { registerManifests } from '#core/manifest';
import { followLinks, installRoutingAnswers } from '#core/navigation';
import { followPhoneTimeZone } from '#native';
import { navigateToOOBE } from '#onboarding/entry';
import { initializeAnalytics, installDirectedId } from '#platform/analytics';
import {
  AccountAuthentication,
  installBandDeregistration,
  LogoutListener,
} from '#platform/authentication';
import { featureGateHandler } from '#platform/feature-gates';
import { installUtilityMetrics } from '#platform/metrics';
import { executeWithTimeout } from '#platform/utilities';

import { allManifestsList, initializeRivuzeStore } from './registry';
import { runUnawaited } from './runUnawaited';
import { showSignOutFailure } from './shell/showSignOutFailure';
import { holdFirstRouteFor } from './start/firstRoute';
import { followPhoneLanguage } from './start/followPhoneLanguage';
import { initializePlatform } from './start/initializePlatform';
import { prepareIfBandIsStored } from './start/preparation';
import { registerConnectivityEventForAppUpdate } from './update/firmwareTrigger';

/** Passes functions to modules that can't import them. */
function connectRooms(): void {
  installDirectedId(AccountAuthentication.getDirectedId);
  installBandDeregistration(async () =>
    (await import('#connectivity/removal')).removeStoredBandForSignOut(),
  );
  LogoutListener.registerLogoutFailureListener(showSignOutFailure);
  installRoutingAnswers({
    hasUserCompletedOobe: () => executeWithTimeout(hasUserCompletedOobe),
    shouldNavigateToLoggedOutPage: () => executeWithTimeout(shouldNavigateToLoggedOutPage),
    startFullOnboarding: () => navigateToOOBE('FULL_ONBOARDING'),
  });
}

/** Starts what must be ready, or under way, before the root component is first drawn. */
export function initializeApp(): void {
  followPhoneLanguage();
  installUtilityMetrics();
  followPhoneTimeZone();
  registerManifests(allManifestsList);
  initializeRivuzeStore();
  connectRooms();
  followLinks();

  runUnawaited('initializeAnalytics', initializeAnalytics);
  holdFirstRouteFor(
    initializePlatform({
      manifests: allManifestsList,
      featureGateHandler,
      registeredPivotProviders: [],
      deviceInformationHandler,
    }),
  );

  registerConnectivityEventForAppUpdate();
  runUnawaited('Preparing for the band', prepareIfBandIsStored);
}
