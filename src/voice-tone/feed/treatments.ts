// What the service has decided for this person.

import { getState } from '#core/store';
import { isFeatureUnlocked } from '#platform/configuration';
import { createMetrics } from '#platform/metrics';

import { DomainHubCardsFeature, HomeFeedCardsFeature } from '../features';

const { decorateAsync } = createMetrics({ serviceName: 'VBMFeedAndHubFeatures' });

/** Not after an erasure either, while the service may still be deleting. */
export const shouldShowHomeFeedHubCards = decorateAsync('shouldShowHomeFeedHubCards')(
  async (): Promise<boolean> =>
    (await isFeatureUnlocked(HomeFeedCardsFeature)) &&
    getState().verrinDomain?.dailySummaryUpdateState.shouldFlushCache !== true,
);

export const shouldShowDomainHubCards = decorateAsync('shouldShowDomainHubCards')(
  (): Promise<boolean> => isFeatureUnlocked(DomainHubCardsFeature),
);
