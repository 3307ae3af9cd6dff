import { loadWhenShown } from '#core/manifest';
import { getState } from '#core/store';
import type {
  CardBatches,
  LoadedCard,
  PresentableDataRequest,
  RegisteredCard,
} from '#home/contract';

import type { UlvetCardData } from './UlvetFeedCard';

// Registers the cards. Home loads this file before it shows, so code that asks a service is only
// imported when a card loads.
export async function* registerPresentableData(): CardBatches<RegisteredCard> {
  yield [
    {
      key: 'pct://ulvet/hello',
      slotType: 'feed',
      component: loadWhenShown(() => import('./UlvetFeedCard')),
    },
  ];
}

/**
 * Loads the card. If there's nothing to show, it ends without one, and if that can't be found out,
 * it throws.
 */
export async function* loadPresentableData(
  _request: PresentableDataRequest,
  { key }: RegisteredCard,
): CardBatches<LoadedCard<UlvetCardData>> {
  const name = getState().ulvetDomain?.exampleAttributeA;
  if (name) yield [{ key, data: { name } }];
}
