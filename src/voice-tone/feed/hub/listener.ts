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

/** The priority puts tone after activity, sleep, body scan and movement. */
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

/** Chooses the card, for people who are listened to. */
async function chooseCard(): Promise<ToneDomainHubData | undefined> {
  if (!(await shouldShowDomainHubCards())) return undefined;
  if (await isStoredDeviceToneCapable()) return { card: 'withAccessory' };
  if (await isHubAndFeedCardsEnabledForAccessoryWithoutMic()) return { card: 'withoutAccessory' };
  return undefined;
}

export async function* loadPresentableData(
  _request: PresentableDataRequest,
  { key }: RegisteredCard,
): CardBatches<LoadedCard<ToneDomainHubData>> {
  await ensureEnrollmentStatusInStatum();
  const { enrollment, sessionHistoryState } = getState().verrinDomain ?? {};
  const isEnrolled = enrollment?.enrollmentStatus === true;
  if (key === KEYS.card) {
    const data = isEnrolled ? await chooseCard() : undefined;
    if (data) yield [{ key, data }];
    return;
  }

  // Everybody has the row. For people with only past results, it's below the others.
  const hasOnlyPast = !isEnrolled && sessionHistoryState?.hasHistoricalData === true;
  const showInSection = hasOnlyPast ? 'inactive' : 'active';
  if (key === KEYS[showInSection]) yield [{ key, data: { card: 'ingress', showInSection } }];
}
