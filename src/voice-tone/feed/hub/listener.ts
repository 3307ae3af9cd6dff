import { loadWhenShown } from '#core/manifest';
import { getState } from '#core/store';
import type {
  CardBatches,
  LoadedCard,
  PresentableDataRequest,
  RegisteredCard,
} from '#home/contract';

import { isStoredDeviceToneCapable } from '../../data/band';
import { ensureEnrollmentStatusInStatum } from '../../data/profile';
import { isHubAndFeedCardsEnabledForAccessoryWithoutMic } from '../../features';
import { shouldShowDomainHubCards } from '../treatments';

const KEYS = {
  card: 'pct://tone/hubCard',
  active: 'pct://tone/hubIngress',
  inactive: 'pct://tone/hubInactiveIngress',
};

/** After activity, sleep, body scan and movement. */
const PRIORITY = 450;

export type ToneDomainHubData =
  | { card: 'withAccessory' | 'withoutAccessory' }
  | { card: 'ingress'; showInSection: 'active' | 'inactive' };

const component = loadWhenShown(() => import('./ToneDomainHubComponent'));

export async function* registerPresentableData(): CardBatches<RegisteredCard> {
  const shared = { component, slotLayoutMetadata: { priority: PRIORITY } };
  yield [
    { key: KEYS.card, slotType: 'hub', ...shared },
    { key: KEYS.active, slotType: 'active', ...shared },
    { key: KEYS.inactive, slotType: 'inactive', ...shared },
  ];
}

/** The card for who is listened to, the row for all others. */
async function chooseCard(): Promise<ToneDomainHubData> {
  await ensureEnrollmentStatusInStatum();
  const { enrollment, sessionHistoryState } = getState().verrinDomain ?? {};
  if (!enrollment?.enrollmentStatus) {
    const hasOnlyPast = sessionHistoryState?.hasHistoricalData === true;
    return { card: 'ingress', showInSection: hasOnlyPast ? 'inactive' : 'active' };
  }

  if (await shouldShowDomainHubCards()) {
    if (await isStoredDeviceToneCapable()) return { card: 'withAccessory' };
    if (await isHubAndFeedCardsEnabledForAccessoryWithoutMic()) return { card: 'withoutAccessory' };
  }
  // Their phone still listens when they want it to.
  return { card: 'ingress', showInSection: 'active' };
}

export async function* loadPresentableData(
  _request: PresentableDataRequest,
  { key }: RegisteredCard,
): CardBatches<LoadedCard<ToneDomainHubData>> {
  const data = await chooseCard();
  const wanted = data.card === 'ingress' ? KEYS[data.showInSection] : KEYS.card;
  if (key === wanted) yield [{ key, data }];
}
