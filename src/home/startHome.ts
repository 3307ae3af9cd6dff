import { getManifests, loadAhead } from '#core/manifest';
import {
  connectManagers,
  domainHubManager,
  homePageLog,
  homePageManager,
  homePageMetrics,
  initializeDomainHubManager,
  initializeHomePageManager,
} from '#home/feed';
import { cohortixProvider } from '#home/treatments';
import { subscribeToPersonChange } from '#platform/authentication';
import { describeError, isStoreBuild } from '#platform/utilities';

import { homePageDebugManifest } from './developer/homePageDebugManifest';
import { HomePage } from './index';

export const FEED_FOCUS_LATENCY = 'AppStartToFeedFocusLatency';

const managers = [homePageManager, domainHubManager];

/** The modules that own the data are loaded only when there is something to forget. */
async function forgetStoredData(): Promise<void> {
  await (await import('./page/forgetStoredData')).forgetStoredData();
}

async function recallPlaces(): Promise<void> {
  await (await import('./page/recallPlaces')).recallPlaces();
}

/**
 * Loads what draws first, and the code of each domain's cards. What fails here is loaded when it's
 * needed.
 */
async function loadFirstView(): Promise<void> {
  const manifests = getManifests();
  const listeners = manifests.flatMap(({ homePageUpdateListener }) => homePageUpdateListener ?? []);
  const tiles = manifests.flatMap(({ homePageTile }) => homePageTile?.view ?? []);
  await Promise.allSettled([
    ...[HomePage, ...tiles].map(loadAhead),
    ...listeners.map((one) => one.loadCode?.()),
    recallPlaces(),
  ]);
}

/** Called once, at start-up. No domain is asked for anything until the feed shows. */
export async function startHome(): Promise<void> {
  homePageMetrics.startLatencyTimer(FEED_FOCUS_LATENCY);
  const debugManifests = isStoreBuild() ? [] : [homePageDebugManifest.manifest];
  initializeHomePageManager([...getManifests(), ...debugManifests]);
  initializeDomainHubManager(getManifests());
  connectManagers();
  // If a screen was quicker than this file, its manager has asked no domain yet.
  for (const manager of managers) void manager.collectAnew();

  subscribeToPersonChange(() => {
    forgetStoredData().catch((error: unknown) =>
      homePageLog.error(`What the feed has stored stays: ${describeError(error)}`),
    );
  });
  await Promise.all([cohortixProvider.initialize(), loadFirstView()]);
}

export async function forgetAccount(): Promise<void> {
  await Promise.all([forgetStoredData(), cohortixProvider.clear()]);
}

export async function deleteHomeData(): Promise<void> {
  try {
    const { forgetPinnedMetrics } = await import('./page/tiles/pinnedMetrics');
    await Promise.all([forgetAccount(), forgetPinnedMetrics()]);
  } finally {
    // The managers come last: a feed that shows starts over at once, and reads what is stored.
    for (const manager of managers) manager.clear();
  }
}
