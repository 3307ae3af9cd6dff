// The person's treatments, as the service has decided.

import { getState } from '#core/store';
import { isFeatureUnlocked } from '#platform/configuration';
import { createMetrics } from '#platform/metrics';

import { DomainHubCardsFeature, HomeFeedCardsFeature } from '../features';

const { decorateAsync } = createMetrics({ serviceName: 'VBMFeedAndHubFeatures' });

/**
 * Whether home and hub show tone's cards. They don't after an erasure either, while the service may
 * still be deleting.
 */
export const shouldShowHomeFeedHubCards = decorateAsync('shouldShowHomeFeedHubCards')(
  async (): Promise<boolean> =>
    (await isFeatureUnlocked(HomeFeedCardsFeature)) &&
    getState().verrinDomain?.dailySummaryUpdateState.shouldFlushCache !== true,
);

export const shouldShowDomainHubCards = decorateAsync('shouldShowDomainHubCards')(
  (): Promise<boolean> => isFeatureUnlocked(DomainHubCardsFeature),
);
