import { DateTime } from 'luxon';

import { PresentableDataManager } from './manager/PresentableDataManager';
import { getResolvedTreatments } from './resolvedTreatments';

export const defaultHubDaysOfData = 7;

export function HomePageManager(): PresentableDataManager {
  return PresentableDataManager({
    listenerName: 'homePageUpdateListener',
    initialStartDateTime: DateTime.now().startOf('day'),
    refreshResolvedDataCallback: getResolvedTreatments,
  });
}

export function DomainHubManager(): PresentableDataManager {
  return PresentableDataManager({
    listenerName: 'domainHubUpdateListener',
    initialStartDateTime: DateTime.now().startOf('day').minus({ days: defaultHubDaysOfData }),
    refreshResolvedDataCallback: getResolvedTreatments,
  });
}

export const homePageManager = HomePageManager();
export const domainHubManager = DomainHubManager();

export const initializeHomePageManager = homePageManager.setManifests;
export const initializeDomainHubManager = domainHubManager.setManifests;

/**
 * Loads a domain's cards again when they come without a sync, on the hub too. Each card takes its
 * place, or waits behind the "Updates" pill if it would push down what was seen.
 */
export function loadFeedCardsAgain(request: { domain: string }): void {
  homePageManager.requestDataReload(request, false);
  domainHubManager.requestDataReload(request, false);
}

/**
 * Loads a domain's cards again after a change that is worth a new deal: the pill offers it in any
 * case.
 */
export function requestFeedReload(request: { domain: string }): void {
  homePageManager.requestDataReload(request);
  domainHubManager.requestDataReload(request);
}
