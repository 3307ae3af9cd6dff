import { DateTime } from 'luxon';

import { loadWhenShown } from '#core/manifest';
import type {
  CardBatches,
  LoadedCard,
  PresentableDataRequest,
  RegisteredCard,
} from '#home/contract';
import { Log } from '#platform/utilities';

const CARD_KEY = 'pct://wob/ingressCard';

const IngressFeedCard = loadWhenShown(async () => ({
  default: (await import('#home/cards')).RivuzeFeedCard,
}));

/** The card never comes, so nothing may hold its place while it loads. */
const NoSkeleton = () => null;

export async function* registerPresentableData(): CardBatches<RegisteredCard> {
  yield [
    {
      key: CARD_KEY,
      slotType: 'feed',
      component: IngressFeedCard,
      skeleton: NoSkeleton,
      slotLayoutMetadata: { date: DateTime.now() },
    },
  ];
}

/** Yields no cards: the card is registered, but no questionnaire is offered in the feed so far. */
export async function* loadPresentableData(
  _request: PresentableDataRequest,
  card: RegisteredCard,
): CardBatches<LoadedCard> {
  Log.info('WobHomeFeedProvider', 'Should show wob feed cards: false');
  if (card.key === CARD_KEY) yield [];
}
