/*
 * Declares which cards and tiles the simulated domains offer: their keys, slots and components,
 * without data. Scripts refer to the cards by the property names of `FAKE_CARDS`, and the
 * scenarios reuse the same table to register a part of it for one domain.
 * `registerPresentableData` offers the whole table together with the metric tiles. The data comes
 * later, from the scripts' loads.
 */
import {
  RivuzeFeedCard,
  RivuzeFeedContentCards,
  RivuzeFeedDataSkeletonLoading,
  RivuzeFeedScheduledCard,
  RivuzeFeedSinglePromoCard,
  RivuzePinnedMetricCard,
  RivuzeReminderCard,
} from '#home/cards';
import type { CardBatches, CardComponent, RegisteredCard } from '#home/contract';

import { FAKE_TILES } from './fakeTiles';

const card = (name: string, slotType: string, component: CardComponent): RegisteredCard => ({
  key: `pct://${name}`,
  slotType,
  component,
  loadsAtOnce: true,
});

const news = (name: string) => card(name, 'feed', RivuzeFeedCard);
const promo = (name: string, slotType: string) => card(name, slotType, RivuzeFeedSinglePromoCard);

/**
 * The property names are an interface: `FakeCardName` is derived from them, and `domainOf` matches
 * them against a script's cards. Their order is the order of registration, with `walk` first,
 * which counts the load in most scripts.
 */
export const FAKE_CARDS = {
  walk: news('activity/stepsFeedCard'),
  sleep: { ...news('sleep/sleepFeedCard'), skeleton: RivuzeFeedDataSkeletonLoading },
  conversations: news('tone/conversationsFeedCard'),
  scanResults: news('body/scanResultsFeedCard'),
  delayedScanResults: news('body/delayedScanResultsFeedCard'),
  upcomingScan: news('body/upcomingScanCard'),
  activityEducation: promo('activity/education', 'education'),
  bodyEducation: promo('body/education', 'education'),
  movementEducation: promo('movement/education', 'education'),
  movementFtue: promo('movement/ftue', 'ftue'),
  bodyFtue: promo('body/ftueCard', 'ftue'),
  tonePromo: promo('tone/promoCard', 'tip'),
  labPromo: promo('lab/promoCard', 'tip'),
  whatsNew: promo('movement/whatsNewCard', 'whatsNew'),
  discovery: promo('sayra4orvel/discoveryCard', 'discovery'),
  labReminder: card('lab/reminderCard', 'reminder', RivuzeReminderCard),
  movementReminder: card('movement/reminderCard', 'reminder', RivuzeReminderCard),
  carousel: card('lab/contentCarousel', 'recommendedContent', RivuzeFeedContentCards),
  scheduled: card('scheduled/promo', 'scheduled', RivuzeFeedScheduledCard),
  guaranteed: card('scheduled/guaranteed', 'guaranteedScheduled', RivuzeFeedScheduledCard),
  experimental: card('scheduled/experimental', 'experimental', RivuzeFeedScheduledCard),
  fitnessPlan: card('fitnessPlan/pinnedCard', 'FitnessPlanContent', RivuzeFeedCard),
};

export type FakeCardName = keyof typeof FAKE_CARDS;

export async function* registerPresentableData(): CardBatches<RegisteredCard> {
  // The index becomes the priority, so activity points get 0, steps 1, calories 2 and notable
  // moments 3. `as const` keeps `true` from widening to `boolean`.
  const tiles = [...FAKE_TILES.keys()].map((key, priority) => ({
    key,
    slotType: 'metric',
    component: RivuzePinnedMetricCard,
    loadsAtOnce: true as const,
    slotLayoutMetadata: { priority },
  }));
  // The tiles come last, as they depend on the count of loads, which the cards raise.
  yield [...Object.values(FAKE_CARDS), ...tiles];
}
