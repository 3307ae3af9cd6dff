import { loadWhenShown } from '#core/manifest';
import { isPfpEnabled } from '#fitness-plan/base';
import type {
  CardBatches,
  LoadedCard,
  PresentableDataRequest,
  RegisteredCard,
} from '#home/contract';

export const INGRESS_KEY = 'pct://fitnessPlan/hubIngress';
export const CARD_KEY = 'pct://fitnessPlan/hubCard';

/** The cards come after activity, sleep, body and movement. */
const slotLayoutMetadata = { priority: 500 };

const CARDS: readonly RegisteredCard[] = [
  {
    key: INGRESS_KEY,
    slotType: 'active',
    slotLayoutMetadata,
    component: loadWhenShown(() => import('./PFPIngressCard')),
  },
  {
    key: CARD_KEY,
    slotType: 'hub',
    slotLayoutMetadata,
    component: loadWhenShown(() => import('./PFPHubCardNoPlan')),
  },
];

export async function* registerPresentableData(): CardBatches<RegisteredCard> {
  yield CARDS;
}

export async function* loadPresentableData(
  _request: PresentableDataRequest,
  { key }: RegisteredCard,
): CardBatches<LoadedCard> {
  if (!(await isPfpEnabled())) {
    yield [];
    return;
  }
  // The link to the plan also shows while nobody can tell whether there is one.
  if (key === INGRESS_KEY) {
    yield [{ key, data: {} }];
    return;
  }
  const { hasPlan } = await import('../hasPlan');
  yield (await hasPlan()) ? [] : [{ key, data: {} }];
}
