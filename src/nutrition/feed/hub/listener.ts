import { loadWhenShown } from '#core/manifest';
import type {
  CardBatches,
  LoadedCard,
  PresentableDataRequest,
  RegisteredCard,
} from '#home/contract';

import { HUB_CARD_KEY, INGRESS_KEY } from '../cards';

/** The priority puts nutrition after activity, sleep, body, movement and the fitness plan. */
const slotLayoutMetadata = { priority: 600 };

const component = loadWhenShown(() => import('./NutritionDomainHubComponent'));

export async function* registerPresentableData(): CardBatches<RegisteredCard> {
  yield [
    { key: INGRESS_KEY, slotType: 'active', component, slotLayoutMetadata },
    { key: HUB_CARD_KEY, slotType: 'hub', component, slotLayoutMetadata },
  ];
}

export async function* loadPresentableData(
  _request: PresentableDataRequest,
  { key }: RegisteredCard,
): CardBatches<LoadedCard> {
  const { loadHubCard, loadHubIngress } = await import('./loadHubCards');
  const data = key === INGRESS_KEY ? await loadHubIngress() : await loadHubCard();
  if (data) yield [{ key, data }];
}
