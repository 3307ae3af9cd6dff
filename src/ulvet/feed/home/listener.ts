import { loadWhenShown } from '#core/manifest';
import { getState } from '#core/store';
import type {
  CardBatches,
  LoadedCard,
  PresentableDataRequest,
  RegisteredCard,
} from '#home/contract';

import type { UlvetCardData } from './UlvetFeedCard';

// Home has this file before it shows. What asks a service is imported in the load.
export async function* registerPresentableData(): CardBatches<RegisteredCard> {
  yield [
    {
      key: 'pct://ulvet/hello',
      slotType: 'feed',
      component: loadWhenShown(() => import('./UlvetFeedCard')),
    },
  ];
}

/** It ends without a card when there is nothing to show, and throws when nobody can tell. */
export async function* loadPresentableData(
  _request: PresentableDataRequest,
  { key }: RegisteredCard,
): CardBatches<LoadedCard<UlvetCardData>> {
  const name = getState().ulvetDomain?.exampleAttributeA;
  if (name) yield [{ key, data: { name } }];
}
