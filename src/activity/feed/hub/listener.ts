import { isSleepFirstInDomainHub } from '#biometrics/data';
import { loadWhenShown } from '#core/manifest';
import type {
  CardBatches,
  LoadedCard,
  PresentableDataRequest,
  RegisteredCard,
} from '#home/contract';

const INGRESS_KEY = 'pct://activity/hubIngress';
const CARD_KEY = 'pct://activity/hubCard';
const PRIORITY = { normal: 100, reduced: 200 };

const component = loadWhenShown(() => import('./ActivityDomainHubComponent'));

export async function* registerPresentableData(): CardBatches<RegisteredCard> {
  const priority = (await isSleepFirstInDomainHub()) ? PRIORITY.reduced : PRIORITY.normal;
  yield [
    { key: INGRESS_KEY, slotType: 'active', component, slotLayoutMetadata: { priority } },
    { key: CARD_KEY, slotType: 'hub', component, slotLayoutMetadata: { priority } },
  ];
}

export async function* loadPresentableData(
  _request: PresentableDataRequest,
  { key }: RegisteredCard,
): CardBatches<LoadedCard> {
  yield [{ key, data: { type: key === INGRESS_KEY ? 'ingress' : 'carousel-card' } }];
}
