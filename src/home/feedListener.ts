// The home page as one of the feed's domains. All its cards come from the server.

import type { CardBatches, LoadedCard, RegisteredCard } from '#home/contract';
import { cohortixProvider } from '#home/treatments';

export async function* registerPresentableData(): CardBatches<RegisteredCard> {
  yield [];
}

export async function* loadPresentableData(): CardBatches<LoadedCard> {
  void cohortixProvider.updateCohortixs();
  yield undefined;
}
