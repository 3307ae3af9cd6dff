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

/** For a domain whose data has changed, on the hub too: `requestFeedReload({ domain: 'Sleep' })`. */
export function requestFeedReload(request: { domain: string }): void {
  homePageManager.requestDataReload(request);
  domainHubManager.requestDataReload(request);
}
