import { isSleepFirstInDomainHub } from '#biometrics/data';
import { loadWhenShown } from '#core/manifest';
import type {
  CardBatches,
  LoadedCard,
  PresentableDataRequest,
  RegisteredCard,
} from '#home/contract';

import { DeviceResolver } from '../../landing/figures';

const INGRESS_KEY = 'pct://sleep/hubIngress';
const CARD_KEY = 'pct://sleep/hubCard';
const PRIORITY = { normal: 200, raised: 100 };

export type SleepHubData = { type: 'ingress' } | { type: 'carousel-card'; hasBand: boolean };

const component = loadWhenShown(() => import('./SleepDomainHubComponent'));

export async function* registerPresentableData(): CardBatches<RegisteredCard> {
  const priority = (await isSleepFirstInDomainHub()) ? PRIORITY.raised : PRIORITY.normal;
  yield [
    { key: INGRESS_KEY, slotType: 'active', component, slotLayoutMetadata: { priority } },
    { key: CARD_KEY, slotType: 'hub', component, slotLayoutMetadata: { priority } },
  ];
}

/** The row for everybody, and the card for people with a device that measures sleep. */
export async function* loadPresentableData(
  _request: PresentableDataRequest,
  { key }: RegisteredCard,
): CardBatches<LoadedCard<SleepHubData>> {
  if (key === INGRESS_KEY) {
    yield [{ key, data: { type: 'ingress' } }];
    return;
  }
  const hasBand = await DeviceResolver.hasBandDeviceType();
  const hasDevice = hasBand || (await DeviceResolver.hasBedsideDeviceType());
  if (hasDevice) yield [{ key, data: { type: 'carousel-card', hasBand } }];
}
