import { afterFirstFigures, rivuzeLifecycleManager, subscribeToLifecycle } from '#core/lifecycle';

import { domainHubManager, homePageManager } from './managers';
import { remoteConfigManager } from './remote-config/RemoteConfigManager';
import { followTreatments } from './resolvedTreatments';

function collectAnew(): void {
  void homePageManager.collectAnew();
  void domainHubManager.collectAnew();
}

/**
 * Collects the hub's cards after the feed's, so that the hub is ready when it opens and doesn't
 * slow down the feed's first figures.
 */
function collectHubAfterFeed(): void {
  homePageManager.registerForUpdates(() => {
    const isDue = homePageManager.getSnapshot().phase === 'collected';
    if (isDue && domainHubManager.getSnapshot().phase === 'idle') {
      void afterFirstFigures().then(domainHubManager.initialize);
    }
  });
}

function onMainExperienceAgain(listener: () => void): void {
  const isInMainExperience = () => rivuzeLifecycleManager.getCurrentState() === 'mainExperience';
  let hasBegunBefore = isInMainExperience();

  subscribeToLifecycle(() => {
    if (!isInMainExperience()) return;
    if (hasBegunBefore) listener();
    hasBegunBefore = true;
  });
}

/**
 * Has the application's two managers follow the remote configuration, the treatments and the
 * lifecycle. It is called once, at start-up, and asks no domain for anything.
 */
export function connectManagers(): void {
  const { fetchRemoteConfig, subscribeToRemoteConfig } = remoteConfigManager;
  // After a failed read, which has been logged, the subscription still brings the document when
  // there is one.
  void fetchRemoteConfig().then(subscribeToRemoteConfig, subscribeToRemoteConfig);

  collectHubAfterFeed();
  onMainExperienceAgain(collectAnew);
  followTreatments(collectAnew);
}
