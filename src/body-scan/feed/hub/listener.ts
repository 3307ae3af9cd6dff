import { loadWhenShown } from '#core/manifest';
import type {
  CardBatches,
  LoadedCard,
  PresentableDataRequest,
  RegisteredCard,
} from '#home/contract';

import { isTooYoungForScans, type RivuzeProfile } from '../../common';
import { findNewestWithVbf } from '../../history';
import { fetchProfileIfPossible } from '../feedData';
import { loadScans } from '../loadScans';

const INGRESS_KEY = 'pct://body/hubIngress';
const CARD_KEY = 'pct://body/hubCard';

/** The card comes after those of activity and sleep. */
const PRIORITY = 300;

export type BodyDomainHubData =
  | { card: 'ingress'; active: boolean }
  | { card: 'carousel-card'; type: 'LOADING' | 'ERROR' }
  | { card: 'carousel-card'; type: 'DONE'; profile?: RivuzeProfile };

const component = loadWhenShown(() => import('./BodyDomainHubComponent'));

export async function* registerPresentableData(): CardBatches<RegisteredCard> {
  const slotLayoutMetadata = { priority: PRIORITY };
  yield [
    { key: INGRESS_KEY, slotType: 'active', component, slotLayoutMetadata },
    { key: CARD_KEY, slotType: 'hub', component, slotLayoutMetadata },
  ];
}

/** Loads the hub's card. There is none if the person has no scan and can't be invited to one. */
async function* loadCard(key: string): CardBatches<LoadedCard<BodyDomainHubData>> {
  let scans;
  try {
    // The card reads the scans from the store.
    scans = await loadScans();
  } catch (error) {
    yield [{ key, data: { card: 'carousel-card', type: 'ERROR' } }];
    // After an error, the hub asks again.
    throw error;
  }
  const hasNothing = !findNewestWithVbf(scans) && (await isTooYoungForScans());
  const profile = hasNothing ? undefined : await fetchProfileIfPossible();
  yield hasNothing ? [] : [{ key, data: { card: 'carousel-card', type: 'DONE', profile } }];
}

export async function* loadPresentableData(
  _request: PresentableDataRequest,
  { key }: RegisteredCard,
): CardBatches<LoadedCard<BodyDomainHubData>> {
  if (key === INGRESS_KEY) yield [{ key, data: { card: 'ingress', active: true } }];
  if (key === CARD_KEY) yield* loadCard(key);
}
