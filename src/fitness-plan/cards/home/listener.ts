import { haveFirstFiguresShown } from '#core/lifecycle';
import { loadWhenShown } from '#core/manifest';
import { getPfpDomain } from '#fitness-plan';
import { isPfpEnabled } from '#fitness-plan/base';
import {
  COMES_LATER,
  SlotLayoutLevel,
  type CardBatches,
  type LoadedCard,
  type PlacementRequest,
  type PresentableDataRequest,
  type RegisteredCard,
} from '#home/contract';

// Home has this file before it shows. What asks the services is imported after that.

export const INTAKE_KEY = 'pct://fitnessPlan/intake';
export const UP_NEXT_KEY = 'pct://fitnessPlan/upNext';

const CARDS: readonly RegisteredCard[] = [
  {
    key: UP_NEXT_KEY,
    slotType: 'feed',
    slotLayoutMetadata: { level: SlotLayoutLevel.High, priority: 400 },
    component: loadWhenShown(() => import('./PFPUpNextInFeed')),
  },
  {
    key: INTAKE_KEY,
    slotType: 'feed',
    slotLayoutMetadata: { priority: 900 },
    component: loadWhenShown(() => import('./PfpIntakeInFeed')),
  },
];

export async function* registerPresentableData(): CardBatches<RegisteredCard> {
  if (await isPfpEnabled()) yield CARDS;
}

/** The plan loads once home shows its figures, and home asks again as soon as it's there. */
function isTooEarly(): boolean {
  const { latestPlan, fitnessProgram } = getPfpDomain();
  return !haveFirstFiguresShown() && latestPlan === undefined && fitnessProgram === undefined;
}

export async function* loadPresentableData(
  _request: PresentableDataRequest,
  { key }: RegisteredCard,
): CardBatches<LoadedCard> {
  if (isTooEarly()) {
    yield COMES_LATER;
    return;
  }
  const { loadIntakeCard, loadUpNextCard } = await import('./loadFeedCard');
  yield key === INTAKE_KEY ? await loadIntakeCard(key) : await loadUpNextCard(key);
}

export async function requestForZpxWidgets(): Promise<PlacementRequest | undefined> {
  if (isTooEarly() || !(await isPfpEnabled())) return undefined;
  return (await import('./loadFeedCard')).zpxWidgetRequestForHomepage();
}
