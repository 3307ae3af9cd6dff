import { loadWhenShown } from '#core/manifest';
import type {
  CardBatches,
  LoadedCard,
  PresentableDataRequest,
  RegisteredCard,
} from '#home/contract';

import type { MovementHubData } from './MovementHubCard';

const INGRESS_KEY = 'pct://movement/hubIngress';
const CARD_KEY = 'pct://movement/hubCard';

/** The card comes after those of activity, sleep and body. */
const PRIORITY = 400;

const component = loadWhenShown(() => import('./MovementHubCard'));

export async function* registerPresentableData(): CardBatches<RegisteredCard> {
  const slotLayoutMetadata = { priority: PRIORITY };
  yield [
    { key: INGRESS_KEY, slotType: 'active', component, slotLayoutMetadata },
    { key: CARD_KEY, slotType: 'hub', component, slotLayoutMetadata },
  ];
}

export async function* loadPresentableData(
  _request: PresentableDataRequest,
  { key }: RegisteredCard,
): CardBatches<LoadedCard<MovementHubData>> {
  const { isKnownToBeNew, loadHubFigures } = await import('./loadHubFigures');
  const isFirstTimeUser = await isKnownToBeNew();
  yield [{ key, data: { card: key === INGRESS_KEY ? 'ingress' : 'card', isFirstTimeUser } }];

  if (key === CARD_KEY) await loadHubFigures();
}
