import * as v from 'valibot';

import { loadWhenShown } from '#core/manifest';
import { isPfpEnabled } from '#fitness-plan/base';
import {
  SlotLayoutLevel,
  type CardBatches,
  type LoadedCard,
  type PlacementRequest,
  type PresentableDataRequest,
  type RegisteredCard,
} from '#home/contract';

import { planMemory } from '../planMemory';

// Home loads this file before it shows. Code that asks the services is imported later.

export const INTAKE_KEY = 'pct://fitnessPlan/intake';
export const UP_NEXT_KEY = 'pct://fitnessPlan/upNext';

const CARDS: readonly RegisteredCard[] = [
  {
    key: UP_NEXT_KEY,
    slotType: 'feed',
    slotLayoutMetadata: { level: SlotLayoutLevel.High, priority: 400 },
    component: loadWhenShown(() => import('./PFPUpNextInFeed')),
    // The card reads the plan itself, so nothing needs to be remembered.
    remembered: async () => ({ data: v.object({}) }),
  },
  {
    key: INTAKE_KEY,
    slotType: 'feed',
    slotLayoutMetadata: { priority: 900 },
    component: loadWhenShown(() => import('./PfpIntakeInFeed')),
    remembered: async () => ({ data: v.record(v.string(), v.string()) }),
  },
];

export async function* registerPresentableData(): CardBatches<RegisteredCard> {
  yield CARDS;
}

export async function* loadPresentableData(
  _request: PresentableDataRequest,
  { key }: RegisteredCard,
): CardBatches<LoadedCard> {
  // The gate is asked only now: if it answered late at the registration, the cards would be missing
  // until the next start.
  if (!(await isPfpEnabled())) {
    await planMemory.write(false);
    yield [];
    return;
  }
  const { loadIntakeCard, loadUpNextCard } = await import('./loadFeedCard');
  yield key === INTAKE_KEY ? await loadIntakeCard(key) : await loadUpNextCard(key);
}

/**
 * Offers the slot of the pinned card to people with a plan. The phone remembers that they have one,
 * so that its place is there before any service has answered.
 */
async function zpxWidgetRequestForHomepage(): Promise<PlacementRequest> {
  const isWanted = (await planMemory.read()) === true;
  return {
    pageSlotMappings: isWanted ? { Homepage: ['FitnessPlanContent'] } : {},
    requestContext: {},
  };
}

export { zpxWidgetRequestForHomepage as requestForZpxWidgets };
