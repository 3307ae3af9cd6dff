// The home page as one of the feed's domains. All its cards are the server's.

import type { CardBatches, LoadedCard, PlacementRequest, RegisteredCard } from '#home/contract';
import { HOMEPAGE_ID } from '#home/feed';
import { cohortixProvider } from '#home/treatments';

export async function requestForZpxWidgets(): Promise<PlacementRequest> {
  return {
    pageSlotMappings: { [HOMEPAGE_ID]: ['scheduled', 'guaranteedScheduled'] },
    requestContext: {},
  };
}

export async function* registerPresentableData(): CardBatches<RegisteredCard> {
  yield [];
}

export async function* loadPresentableData(): CardBatches<LoadedCard> {
  void cohortixProvider.updateCohortixs();
  yield undefined;
}
