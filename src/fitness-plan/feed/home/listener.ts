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

// Home has this file before it shows. What asks the services is imported after that.

export const INTAKE_KEY = 'pct://fitnessPlan/intake';
export const UP_NEXT_KEY = 'pct://fitnessPlan/upNext';

const CARDS: readonly RegisteredCard[] = [
  {
    key: UP_NEXT_KEY,
    slotType: 'feed',
    slotLayoutMetadata: { level: SlotLayoutLevel.High, priority: 400 },
    component: loadWhenShown(() => import('./PFPUpNextInFeed')),
    // It reads the plan itself.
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
  // Only now: a gate that answers late would keep the cards away until the next start.
  if (!(await isPfpEnabled())) {
    await planMemory.write(false);
    yield [];
    return;
  }
  const { loadIntakeCard, loadUpNextCard } = await import('./loadFeedCard');
  yield key === INTAKE_KEY ? await loadIntakeCard(key) : await loadUpNextCard(key);
}

/**
 * The slot of the pinned card, for whoever has a plan. The phone remembers that from start to start:
 * its place stands before any service has answered.
 */
async function zpxWidgetRequestForHomepage(): Promise<PlacementRequest> {
  const isWanted = (await planMemory.read()) === true;
  return {
    pageSlotMappings: isWanted ? { Homepage: ['FitnessPlanContent'] } : {},
    requestContext: {},
  };
}

export { zpxWidgetRequestForHomepage as requestForZpxWidgets };
